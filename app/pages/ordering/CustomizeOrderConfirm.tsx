import { AccountCard } from '../../business/order/AccountCard';
import { coversOrder, reloadBalance } from '../../business/order/balance';
import { lacksChoice } from '../../business/order/checks';
import { makerChoices, rebateField } from '../../business/order/maker';
import { outdatedRegion } from '../../business/order/tags';
import { type Check, OrderForm, phrase, useParams } from '../../ComponentLibrary';
import {
  type CustomizedOrder,
  customizedLines,
  loadCustomized,
  loadCustomizedSettlement,
  type Params,
} from './customized/load';
import {
  destinationFields,
  distributorChoices,
  lacksDistributor,
  lacksUserAddress,
} from './distributor';
import { type BilledLine, resultPage, sendWithoutCart, withoutCart } from './orderWithoutCart';

const isRoutine = ({ purchaseType }: CustomizedOrder) => purchaseType === 2;

const checks: Check<CustomizedOrder>[] = [
  lacksChoice('week', '请选择截止时间!'),
  [order => !isRoutine(order) && !coversOrder(order.balance, true), '账户余额不足!'],
  lacksChoice('billTo', '请选择开票户头'),
  lacksChoice('address', '请选择收货地址'),
  ...lacksDistributor,
  [order => isRoutine(order) && !coversOrder(order.balance, order.byWeek), '账户余额不足!'],
  [({ contact }) => !contact.trim(), '请填写联系人!'],
  [({ phone }) => !phone.trim(), '请填写联系方式!'],
  ...lacksUserAddress,
];

const look = ({ productId, billed }: BilledLine) => ({
  picture: { productId },
  notes: [
    billed.makeUpTypeName && `补差类型：${billed.makeUpTypeName}`,
    billed.policyName && `使用政策:${phrase`【${billed.specialPriceVcode}】`}${billed.policyName}`,
    billed.priceGroupName,
  ],
});

function send(order: CustomizedOrder, { modelId }: Partial<Params>) {
  const { lines, chosen, purchaseType } = order;
  const day = chosen.week?.key;
  return sendWithoutCart(order, {
    modelId,
    orgAndGroup: order.orgAndGroup,
    products: lines.map(({ productId }) => productId).join(','),
    productNumbers: lines.map(({ quantity }) => quantity).join(','),
    maxEndDate: day,
    endDate: day,
    weekName: chosen.week?.name,
    purchaseType,
    ...(isRoutine(order) && { isAllowAdvancdeliver: Number(order.early) }),
    ...destinationFields(order),
  });
}

/** Orders a variant of a customised model. */
export default function CustomizeOrderConfirm() {
  const params = useParams<Params>();
  return (
    <OrderForm<CustomizedOrder>
      {...withoutCart}
      title="确认订单"
      load={() => loadCustomized(params)}
      choices={[
        ...makerChoices
          .filter(({ kind }) => kind !== 'store')
          .map(choice => ({ ...choice, refuse: outdatedRegion })),
        ...distributorChoices<CustomizedOrder>(),
        { kind: 'week', title: '要求到货周', follow: reloadBalance },
      ]}
      fields={[
        rebateField,
        { label: '允许提前发货', key: 'early', kind: 'switch', shown: isRoutine },
      ]}
      line={look}
      loadCurrent={async () => ({ lines: customizedLines(await loadCustomizedSettlement(params)) })}
      checks={checks}
      send={order => send(order, params)}
      back={resultPage}
    >
      {order => (
        // Without the selected week, so that the reserved amounts of all weeks are listed.
        <AccountCard order={{ ...order, chosen: {} }} />
      )}
    </OrderForm>
  );
}
