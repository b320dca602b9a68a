import type { Option } from '../../api';
import {
  Card,
  Code,
  CostlyForm,
  Facts,
  type Field,
  freeFreight,
  ifNotRefused,
  type LinesField,
  money,
  ProductRow,
  phrase,
  useParams,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { ShownError } from '../../core/ShownError';
import {
  availableStockCheck,
  type GradePortion,
  type IssuedSaleLine,
  loadAvailableQuantity,
  loadOutbound,
  type Outbound,
  type Params,
  reloadOutbound,
  sendOutbound,
} from './outbound/outbound';
import { saleKind } from './saleKind';

/** The options of a choice field. If there are none, a press on the field shows the message. */
const optionsOrMessage = (list: Option[], message: string) => () => {
  if (!list.length) throw new ShownError(message);
  return list;
};

/** The fields of a portion. After each choice, the available quantity is loaded again. */
function portionFields(outbound: Outbound, { item }: IssuedSaleLine, method?: string) {
  const { order, warehouses, grades, differences } = outbound;
  const loadQuantity = async (portion: GradePortion) => ({
    available: await ifNotRefused(loadAvailableQuantity(order, item, portion)),
  });
  const fields: Field<GradePortion>[] = [
    { kind: 'quantity', key: 'quantity', label: '出库数量' },
    {
      kind: 'choice',
      key: 'warehouse',
      label: '仓库',
      options: optionsOrMessage(warehouses, '没有仓库！'),
      lookUp: method === 'findReturnOrderLike' ? undefined : loadQuantity,
    },
    {
      kind: 'choice',
      key: 'difference',
      label: '补差类型',
      options: differences,
      lookUp: loadQuantity,
    },
    {
      kind: 'choice',
      key: 'grade',
      label: '库存状态',
      options: optionsOrMessage(grades, '该仓库没有对应库存选项'),
      lookUp: loadQuantity,
    },
    {
      kind: 'block',
      key: 'available',
      draw: ({ available }) => <Facts rows={[['可用库存', available, { fallback: '加载失败' }]]} />,
    },
  ];
  return fields;
}

const drawProduct = ({ item }: IssuedSaleLine) => (
  <ProductRow
    picture={HostConfig.productPicture(item.productCode)}
    name={item.model}
    specs={[phrase`颜色：${item.colour}`]}
    price={item.bprice}
    counts={[
      ['销售数量', item.backnowledgedQty],
      ['已出库数量', item.shippedBqty],
    ]}
    showsZeros
    notes={[`金额小计：￥${money(item.acknowledgedAmount)}`]}
  />
);

const linesField = (method?: string): LinesField<Outbound, IssuedSaleLine> => ({
  kind: 'lines',
  key: 'lines',
  label: '',
  section: '明细信息',
  reads: ['order', 'warehouses', 'grades', 'differences'],
  fields: outbound => [
    { kind: 'block', key: 'item', draw: drawProduct },
    {
      kind: 'lines',
      key: 'portions',
      label: '出库',
      fields: (line: IssuedSaleLine) => portionFields(outbound, line, method),
      newLine: ({ portions }: IssuedSaleLine) => ({
        quantity: 0,
        available: 0,
        ...portions.at(-1),
      }),
      add: '添加',
      keepOne: '至少保留一条出库信息',
    },
  ],
});

/** Ships a sale. The user selects the warehouse and grade of each portion. */
export default function SalesOrderOutbound() {
  const { method, ...saleParams } = useParams<Params>();
  return (
    <CostlyForm<Outbound, { msg: string }>
      title="销售出库单"
      load={() => loadOutbound(saleParams)}
      header={({ order }) => (
        <Card title={saleKind(order, '分销商采购订单')} right={order.statusName}>
          <Code>{order.documentNum}</Code>
          <Facts
            rows={[
              ['单据日期:', order.documentDate],
              ['出库日期:', order.edt],
              ['业务员:', order.sellerName],
              ['仓库:', order.warehouseName],
              ['所属门店:', order.storeName],
              ['备注:', order.message],
            ]}
          />
        </Card>
      )}
      fields={[linesField(method)]}
      checks={[
        [
          ({ order, lines: outboundLines }) =>
            order.statusName === '已完成' || !outboundLines.some(({ portions }) => portions.length),
          '该销售单已出库,请返回',
        ],
        availableStockCheck,
      ]}
      confirm={({ order }) => [
        freeFreight(order.salesOrderItem) ?? false,
        { content: '确认是否出库', ok: '确认' },
      ]}
      sendLabel="出库"
      send={sendOutbound}
      afterRefusal={reloadOutbound}
      done={({ msg }) => msg}
      startsOver
      lookAt={{ name: '销售出库', route: 'SalesDelivery' }}
    />
  );
}
