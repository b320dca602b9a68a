import dayjs from 'dayjs';
import { AccountCard } from '../../business/order/AccountCard';
import { fromAgent } from '../../business/order/agent';
import { incompleteAddress, lacksPrice, when } from '../../business/order/checks';
import { fromMaker, rebateField } from '../../business/order/maker';
import { goodsTotals } from '../../business/order/order';
import {
  badgesOf,
  type Check,
  cents,
  Facts,
  type Field,
  ifNotRefused,
  OrderForm,
  useParams,
} from '../../ComponentLibrary';
import { Learnt } from '../../components/screen/check';
import { isOne } from '../../core/CommonUtils';
import {
  loadSamples,
  type Params,
  type SampleOrder,
  type SampleOrderLine,
  samplesNow,
  sampleWarehouses,
  startsFromAgent,
} from './samples/order';
import { sendToAgent, sendToMaker } from './samples/send';

/** All of it was agreed with the store. */
const receiver: Field<SampleOrder> = {
  key: 'contact',
  kind: 'block',
  draw: ({ chosen, contact, phone }) => (
    <Facts
      rows={[
        ['收货地址', chosen.address?.name],
        ['联系人', contact],
        ['联系方式', phone],
      ]}
    />
  ),
};

function exceeds({ lines, balance, useRebate }: SampleOrder) {
  const rebate = useRebate ? Number(balance.rebate) || 0 : 0;
  return !(Number(balance.canUseMoney) >= cents(rebate + goodsTotals(lines).amount));
}

const look = ({ sample }: SampleOrderLine) => ({
  picture: { productId: sample.productId },
  badges: badgesOf(sample.productLabel, ['翎澈']),
  specs: [sample.color, sample.priceGroup, sample.volume && `${sample.volume}m³`],
  listPrice: sample.strikethroughPrice,
});

/** Where the warehouses could not be had with the form, the first may be known by now. */
const usualWarehouse =
  (params: Partial<Params>) =>
  async ({ chosen }: SampleOrder) => {
    const [warehouse] = (await ifNotRefused(sampleWarehouses(params))) ?? [];
    return new Learnt<SampleOrder>({ chosen: { ...chosen, warehouse } });
  };

/** Orders models that a store puts on display, from the maker or from the agent. */
export default function ConfirmOrder() {
  const params = useParams<Params>();
  const byAgent = startsFromAgent(params);
  const checks: Check<SampleOrder>[] = [
    ...(isOne(params.currentGoods?.[0]?.operateFlag)
      ? [[exceeds, '账户余额不足！'] as Check<SampleOrder>]
      : []),
    ...(byAgent ? [lacksPrice] : []),
    ...when(({ chosen }: SampleOrder) => chosen.address, incompleteAddress),
    ...when(
      ({ lists, chosen }: SampleOrder) => !lists.warehouse && !chosen.warehouse,
      [usualWarehouse(params), ''],
    ),
  ];
  return (
    <OrderForm<SampleOrder>
      title="确认订单"
      load={() => loadSamples(params)}
      choices={[
        {
          kind: 'warehouse',
          title: '入库仓库',
          optional: true,
          loadOptions: () => sampleWarehouses(params),
        },
        { kind: 'clerk', title: '业务员', optional: true, when: () => byAgent },
      ]}
      receiver={[receiver]}
      fields={[
        { label: '期望送货日期', key: 'day', kind: 'date', min: dayjs() },
        { ...rebateField, shown: () => !byAgent },
      ]}
      line={look}
      loadCurrent={order => samplesNow(order, params)}
      checks={checks}
      approval={byAgent ? 'confirm' : 'payPassword'}
      send={order => (byAgent ? sendToAgent : sendToMaker)(order, params)}
      list={(byAgent ? fromAgent : fromMaker).list}
      back={{ buttonTitle: '返回样机', route: 'PrototypeZone' }}
    >
      {order => !byAgent && <AccountCard order={order} />}
    </OrderForm>
  );
}
