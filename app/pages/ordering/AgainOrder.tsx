import { AccountCard } from '../../business/order/AccountCard';
import { lacksChoice, lacksContact, lacksPhone, lacksStores } from '../../business/order/checks';
import { makerChoices, rebateField } from '../../business/order/maker';
import { goodsTotals } from '../../business/order/order';
import { outdatedRegion } from '../../business/order/tags';
import { type Check, OrderForm, useParams } from '../../ComponentLibrary';
import { earlierLines, loadEarlierOrder, loadRepeatedOrder } from './again/load';
import type { Params, RepeatedOrder } from './again/order';
import {
  destinationFields,
  distributorChoices,
  lacksDistributor,
  lacksUserAddress,
} from './distributor';
import {
  type BilledLine,
  resultPageToList,
  sendWithoutCart,
  withoutCart,
} from './orderWithoutCart';
import { serviceCodes, serviceField } from './services';

const checks: Check<RepeatedOrder>[] = [
  [
    ({ balance, lines }) => Number(balance.canUseMoney) < goodsTotals(lines).amount,
    '账户可用余额不足',
  ],
  ...lacksDistributor,
  lacksContact,
  lacksPhone,
  lacksChoice('billTo', '请选择开票户头'),
  lacksChoice('address', '请选择收货地址'),
  ...lacksUserAddress,
  lacksStores,
  lacksChoice('week', '请选择截止时间!'),
];

const look = ({ productId, billed }: BilledLine) => ({
  picture: { productId },
  notes: [
    billed.makeUpTypeName && `补差类型：${billed.makeUpTypeName}`,
    billed.priceGroupName,
    !!Number(billed.stockAgeNum) && `超库龄上限${billed.stockAgeNum}台`,
  ],
});

function send(order: RepeatedOrder) {
  const { lines, chosen } = order;
  const day = chosen.week?.key;
  return sendWithoutCart(order, {
    orgAndGroup: order.orgAndGroup,
    orderId: order.repeats,
    purchaseType: order.purchaseType,
    versions: '',
    maxEndDate: day,
    endDate: day,
    weekName: chosen.week?.name,
    products: lines.map(({ productId }) => productId).join(','),
    productNumbers: goodsTotals(lines).quantity,
    serviceTypeCodes: serviceCodes(order),
    ...destinationFields(order),
  });
}

/** Repeats an earlier order, for the dealer, an end user or a distributor. */
export default function AgainOrder() {
  const params = useParams<Params>();
  return (
    <OrderForm<RepeatedOrder>
      {...withoutCart}
      title="确认订单"
      load={() => loadRepeatedOrder(params)}
      choices={[
        ...makerChoices.map(choice => ({ ...choice, refuse: outdatedRegion })),
        ...distributorChoices<RepeatedOrder>(),
        { kind: 'week', title: '要求到货周' },
      ]}
      fields={[serviceField, rebateField]}
      line={look}
      loadCurrent={async () => ({ lines: earlierLines(await loadEarlierOrder(params)) })}
      checks={checks}
      send={send}
      back={resultPageToList}
    >
      {order => <AccountCard order={order} />}
    </OrderForm>
  );
}
