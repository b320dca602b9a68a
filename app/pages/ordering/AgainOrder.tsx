import { AccountCard } from '../../business/order/AccountCard';
import { lacks, lacksContact, lacksPhone, lacksStores } from '../../business/order/checks';
import { makerChoices, rebateField } from '../../business/order/maker';
import { goodsTotals } from '../../business/order/order';
import { outdatedRegion } from '../../business/order/tags';
import { type Check, OrderForm, useParams } from '../../ComponentLibrary';
import { earlierOrder, loadAgain } from './again/load';
import type { RepeatedOrder as Again, Params } from './again/order';
import { type BilledLine, billedNow, committedToList, ownNumber, sendAnother } from './another';
import { destinationFields, distributorChoices, lacksDistributor, lacksHome } from './distributor';
import { serviceCodes, serviceField } from './services';

const checks: Check<Again>[] = [
  [
    ({ balance, lines }) => Number(balance.canUseMoney) < goodsTotals(lines).amount,
    '账户可用余额不足',
  ],
  ...lacksDistributor,
  lacksContact,
  lacksPhone,
  lacks('billTo', '请选择开票户头'),
  lacks('address', '请选择收货地址'),
  ...lacksHome,
  lacksStores,
  lacks('week', '请选择截止时间!'),
];

const look = ({ productId, billed }: BilledLine) => ({
  picture: { productId },
  notes: [
    billed.makeUpTypeName && `补差类型：${billed.makeUpTypeName}`,
    billed.priceGroupName,
    !!Number(billed.stockAgeNum) && `超库龄上限${billed.stockAgeNum}台`,
  ],
});

function send(order: Again) {
  const { lines, chosen } = order;
  const day = chosen.week?.key;
  return sendAnother(order, {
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

/** Places an earlier order once more: for the dealer, for an end user or for a distributor. */
export default function AgainOrder() {
  const params = useParams<Params>();
  return (
    <OrderForm<Again>
      {...ownNumber}
      title="确认订单"
      load={() => loadAgain(params)}
      choices={[
        ...makerChoices.map(choice => ({ ...choice, refuse: outdatedRegion })),
        ...distributorChoices<Again>(),
        { kind: 'week', title: '要求到货周' },
      ]}
      fields={[serviceField, rebateField]}
      line={look}
      loadCurrent={async ({ lines }) => billedNow(lines, await earlierOrder(params))}
      checks={checks}
      send={send}
      back={committedToList}
    >
      {order => <AccountCard order={order} />}
    </OrderForm>
  );
}
