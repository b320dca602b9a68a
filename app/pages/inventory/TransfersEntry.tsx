import { reloadStock } from '../../business/stock/loadStock';
import {
  badgesOf,
  CostlyForm,
  documentTotals,
  type Field,
  LineTotals,
  phrase,
  pledgeField,
  pricedLineFields,
  Totals,
} from '../../ComponentLibrary';
import {
  newTransfer,
  organisationChanges,
  pickTransferGoods,
  saveTransfer,
  type Transfer,
  type TransferLine,
} from './transfer';

const hasFreeDelivery = ({ stock }: TransferLine) =>
  badgesOf(stock?.productLabel, ['免运费']).length;

const lineFields = pricedLineFields<TransferLine>({
  quantity: '调拨数量',
  price: '销售价格(元)',
  rules: [
    [
      ({ quantity, stock }) => quantity > Number(stock?.bigQty),
      (_, position) => `第${position}件商品的调拨数量大于了可用数量`,
    ],
  ],
});

/** The lines belong to one warehouse of one organisation, so a change of these removes the lines. */
const clearLines = () => ({ lines: [] });

const fields: Field<Transfer>[] = [
  {
    kind: 'choice',
    key: 'organisation',
    label: '销售组织',
    options: ({ organisations }) => organisations,
    required: '请选择销售组织',
    fills: clearLines,
    lookUp: organisationChanges,
  },
  {
    kind: 'choice',
    key: 'out',
    label: '移出仓库',
    options: ({ choices }) => choices.out,
    required: '请选择移出仓库',
    fills: clearLines,
  },
  {
    kind: 'choice',
    key: 'in',
    label: '移入仓库',
    options: ({ choices }) => choices.in,
    required: '请选择移入仓库',
  },
  {
    kind: 'choice',
    key: 'mode',
    label: '配送方式',
    options: ({ modes }) => modes,
    required: '请选择配送方式',
  },
  {
    kind: 'choice',
    key: 'address',
    label: '收货地址',
    options: ({ choices }) => choices.addresses,
    required: '请选择收货地址',
    fills: ({ address }) => ({
      phone: `${address?.mobile ?? ''}`,
      contact: `${address?.linkman ?? ''}`,
    }),
  },
  { kind: 'phone', key: 'phone', label: '联系电话', required: '请输入联系电话' },
  { kind: 'text', key: 'contact', label: '收货联系人', required: '请填写收货联系人' },
  { kind: 'text', key: 'remark', label: '备注' },
  {
    kind: 'lines',
    key: 'lines',
    label: '商品',
    fields: lineFields,
    pick: pickTransferGoods,
    footer: line => <LineTotals line={line} />,
    rules: [[({ lines }) => !lines.length, '请选择商品']],
  },
  pledgeField(),
];

/** Transfers stock between the dealer's warehouses. */
export default function TransfersEntry() {
  return (
    <CostlyForm<Transfer, { data: string }>
      title="调拨"
      load={newTransfer}
      fields={fields}
      summary={({ lines }) => <Totals {...documentTotals(lines)} />}
      confirm={({ lines }) =>
        `${lines.some(hasFreeDelivery) ? '含免运费商品。' : ''}确认提交调拨？`
      }
      send={saveTransfer}
      refusalTitle="提交失败"
      afterRefusal={reloadStock}
      done={({ data }) => `操作成功${phrase`,订单编号:${data}`}`}
      lookAt={{ name: '调拨查询', route: 'TransfersList' }}
    />
  );
}
