import dayjs from 'dayjs';
import { AccountCard } from '../../business/order/AccountCard';
import { fromAgent } from '../../business/order/agent';
import { incompleteAddress, lacksPrice, when } from '../../business/order/checks';
import { fromMaker, rebateField } from '../../business/order/maker';
import { goodsTotals } from '../../business/order/order';
import {
  badgesOf,
  type Check,
  Facts,
  type Field,
  ifNotRefused,
  OrderForm,
  roundToCents,
  useParams,
} from '../../ComponentLibrary';
import { AddedValues } from '../../components/screen/check';
import { isOne } from '../../core/CommonUtils';
import {
  buysFromAgent,
  loadSamples,
  loadSampleWarehouses,
  type Params,
  reloadSamples,
  type SampleOrder,
  type SampleOrderLine,
} from './samples/order';
import { sendToAgent, sendToMaker } from './samples/send';

/** Everything was agreed with the store, so it is only shown. */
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

function exceedsBalance({ lines, balance, useRebate }: SampleOrder) {
  const rebate = useRebate ? Number(balance.rebate) || 0 : 0;
  return !(Number(balance.canUseMoney) >= roundToCents(rebate + goodsTotals(lines).amount));
}

const look = ({ sample }: SampleOrderLine) => ({
  picture: { productId: sample.productId },
  badges: badgesOf(sample.productLabel, ['翎澈']),
  specs: [sample.color, sample.priceGroup, sample.volume && `${sample.volume}m³`],
  listPrice: sample.strikethroughPrice,
});

/** If the warehouses couldn't be loaded with the form, they are loaded now, and the first one is used. */
const selectFirstWarehouse =
  (params: Partial<Params>) =>
  async ({ chosen }: SampleOrder) => {
    const [warehouse] = (await ifNotRefused(loadSampleWarehouses(params))) ?? [];
    return new AddedValues<SampleOrder>({ chosen: { ...chosen, warehouse } });
  };

/** Orders display samples for a store, from the maker or from the agent. */
export default function ConfirmOrder() {
  const params = useParams<Params>();
  const isAgentOrder = buysFromAgent(params);
  const checks: Check<SampleOrder>[] = [
    ...(isOne(params.currentGoods?.[0]?.operateFlag)
      ? [[exceedsBalance, '账户余额不足！'] as Check<SampleOrder>]
      : []),
    ...(isAgentOrder ? [lacksPrice] : []),
    ...when(({ chosen }: SampleOrder) => chosen.address, incompleteAddress),
    ...when(
      ({ lists, chosen }: SampleOrder) => !lists.warehouse && !chosen.warehouse,
      [selectFirstWarehouse(params), ''],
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
          loadOptions: () => loadSampleWarehouses(params),
        },
        { kind: 'clerk', title: '业务员', optional: true, when: () => isAgentOrder },
      ]}
      receiver={[receiver]}
      fields={[
        { label: '期望送货日期', key: 'day', kind: 'date', min: dayjs() },
        { ...rebateField, shown: () => !isAgentOrder },
      ]}
      line={look}
      loadCurrent={() => reloadSamples(params)}
      checks={checks}
      approval={isAgentOrder ? 'confirm' : 'payPassword'}
      send={order => (isAgentOrder ? sendToAgent : sendToMaker)(order, params)}
      list={(isAgentOrder ? fromAgent : fromMaker).list}
      back={{ buttonTitle: '返回样机', route: 'PrototypeZone' }}
    >
      {order => !isAgentOrder && <AccountCard order={order} />}
    </OrderForm>
  );
}
