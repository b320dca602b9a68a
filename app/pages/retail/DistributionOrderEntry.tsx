import { useRef } from 'react';
import type { Buyer } from '../../api/records/orders';
import { reloadStock } from '../../business/stock/loadStock';
import {
  askPage,
  CostlyForm,
  documentTotals,
  type Field,
  freeFreight,
  joined,
  LineTotals,
  phrase,
  pricedLineFields,
  Totals,
  useParams,
} from '../../ComponentLibrary';
import {
  beginDistribution,
  type Distribution,
  distributionKinds,
  loadForCustomer,
  onlySharedWarehouse,
  pickDistributionGoods,
  saveDistribution,
} from './distribution';

const fields: Field<Distribution>[] = [
  {
    kind: 'pick',
    key: 'customer',
    label: '客户',
    required: '缺少数据',
    text: ({ customer }) => customer?.customerName ?? '',
    pick: () => askPage<Buyer>('SelectCustomer', {}, 'custname'),
    clears: ['address'],
    lookUp: loadForCustomer,
  },
  {
    kind: 'choice',
    key: 'address',
    label: '收货地址',
    options: ({ addresses }) => addresses,
  },
  {
    kind: 'choice',
    key: 'mode',
    label: '配送方式',
    options: ({ choices }) => choices.modes,
  },
  {
    kind: 'lines',
    key: 'lines',
    label: '商品',
    pick: pickDistributionGoods,
    fields: pricedLineFields<Distribution['lines'][number]>({
      quantity: '销售数量',
      price: '销售价格',
      notes: ({ orgName, xsjg }) => [
        ['组织：', orgName],
        ['零售价：', phrase`￥${xsjg}`],
      ],
    }),
    footer: line => <LineTotals line={line} />,
    rules: [[({ lines }) => !lines.length, '第一个商品数据不完整']],
  },
  {
    section: '',
    kind: 'chips',
    inline: true,
    key: 'kind',
    label: '订单类型',
    options: distributionKinds,
  },
  {
    kind: 'choice',
    key: 'billFrom',
    label: '开票方',
    options: ({ choices }) => choices.billFroms,
  },
  {
    kind: 'choice',
    key: 'seller',
    label: '业务员',
    options: ({ choices }) => choices.sellers,
  },
  { kind: 'date', key: 'day', label: '订单日期', placeholder: '今天' },
  { kind: 'text', key: 'remark', label: '订单备注' },
];

/** Enters an order that an agent supplies to one of its distributors. */
export default function DistributionOrderEntry() {
  const { type, id } = useParams<'DistributionOrderEntry'>();
  const isSaved = type === 'Channelorder';
  /** Initial values of the next order, which is often for the same customer. */
  const nextOrder = useRef<Distribution>(undefined);
  return (
    <CostlyForm<Distribution, { msg: string }>
      title="分销录入"
      load={async () => nextOrder.current ?? beginDistribution(isSaved ? id : undefined)}
      fields={fields}
      checks={[onlySharedWarehouse]}
      summary={({ lines }) => <Totals {...documentTotals(lines)} />}
      confirm={({ lines }) =>
        joined('\n\n', freeFreight(lines.map(({ stock }) => stock)), '确认提交订单？')
      }
      send={async order => {
        const answer = await saveDistribution(order);
        nextOrder.current = { ...order, lines: [], day: '', remark: '' };
        return answer;
      }}
      refusalTitle="提交失败"
      afterRefusal={reloadStock}
      done={({ msg }) => `操作成功,订单编号:${msg}`}
      startsOver={!isSaved}
      lookAt={{ name: '销售订单查询', route: 'Salesorder' }}
    />
  );
}
