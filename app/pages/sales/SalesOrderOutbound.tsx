import type { Option } from '../../api';
import {
  Card,
  Code,
  Facts,
  type Field,
  FormScreen,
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
  availableIn,
  type GradePortion,
  type IssuedLine,
  inStock,
  issue,
  type Outbound,
  outboundNow,
  outboundOf,
  type Params,
} from './outbound/outbound';
import { saleKind } from './saleKind';

/** The options of a choice; if there are none, a press on it shows the text `none`. */
const offered = (list: Option[], none: string) => () => {
  if (!list.length) throw new ShownError(none);
  return list;
};

/** How many pieces leave, and from where. Each choice here changes how many are available. */
function portionFields(outbound: Outbound, { of }: IssuedLine, method?: string) {
  const { order, warehouses, grades, differences } = outbound;
  const ask = async (place: GradePortion) => ({
    available: await ifNotRefused(availableIn(order, of, place)),
  });
  const fields: Field<GradePortion>[] = [
    { kind: 'quantity', key: 'quantity', label: '出库数量' },
    {
      kind: 'choice',
      key: 'warehouse',
      label: '仓库',
      options: offered(warehouses, '没有仓库！'),
      follow: method === 'findReturnOrderLike' ? undefined : ask,
    },
    {
      kind: 'choice',
      key: 'difference',
      label: '补差类型',
      options: differences,
      follow: ask,
    },
    {
      kind: 'choice',
      key: 'grade',
      label: '库存状态',
      options: offered(grades, '该仓库没有对应库存选项'),
      follow: ask,
    },
    {
      kind: 'block',
      key: 'available',
      draw: ({ available }) => (
        <Facts rows={[['可用库存', available, { otherwise: '加载失败' }]]} />
      ),
    },
  ];
  return fields;
}

const product = ({ of }: IssuedLine) => (
  <ProductRow
    picture={HostConfig.productPicture(of.productCode)}
    name={of.model}
    specs={[phrase`颜色：${of.colour}`]}
    price={of.bprice}
    counts={[
      ['销售数量', of.backnowledgedQty],
      ['已出库数量', of.shippedBqty],
    ]}
    zeros
    notes={[`金额小计：￥${money(of.acknowledgedAmount)}`]}
  />
);

const lines = (method?: string): LinesField<Outbound, IssuedLine> => ({
  kind: 'lines',
  key: 'lines',
  label: '',
  section: '明细信息',
  reads: ['order', 'warehouses', 'grades', 'differences'],
  fields: outbound => [
    { kind: 'block', key: 'of', draw: product },
    {
      kind: 'lines',
      key: 'portions',
      label: '出库',
      fields: (line: IssuedLine) => portionFields(outbound, line, method),
      blank: ({ portions }: IssuedLine) => ({ quantity: 0, available: 0, ...portions.at(-1) }),
      add: '添加',
      keepOne: '至少保留一条出库信息',
    },
  ],
});

/** Takes one sale out of the stock, from wherever its goods lie. */
export default function SalesOrderOutbound() {
  const { method, ...asked } = useParams<Params>();
  return (
    <FormScreen<Outbound, { msg: string }>
      title="销售出库单"
      load={() => outboundOf(asked)}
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
      fields={[lines(method)]}
      checks={[
        [
          ({ order, lines: left }) =>
            order.statusName === '已完成' || !left.some(({ portions }) => portions.length),
          '该销售单已出库,请返回',
        ],
        inStock,
      ]}
      confirm={({ order }) => [
        freeFreight(order.salesOrderItem) ?? false,
        { content: '确认是否出库', ok: '确认' },
      ]}
      sendLabel="出库"
      send={issue}
      renewed={outboundNow}
      done={({ msg }) => msg}
      again
      lookAt={{ name: '销售出库', route: 'SalesDelivery' }}
      // After a lost answer it still shows the goods that may have left.
      never
    />
  );
}
