import type { StockRow } from '../../api/records/stock';
import type { Check } from '../../components/screen/check';
import { money, sum, tabularDigits } from '../../components/screen/figures';
import type { Field } from '../../components/screen/form/fields';
import { joined } from '../../components/screen/phrases';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { isOne } from '../../core/CommonUtils';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { StockFacts, type StockNote } from './StockFacts';
import type { Stocked } from './stock';

/** A line of a stock document. The price is as typed. */
export interface Priced {
  quantity: number;
  price: string;
}

export const lineAmount = ({ price, quantity }: Priced) => (Number(price) || 0) * quantity;

export const documentTotals = (lines: Priced[]) => ({
  quantity: sum(lines, ({ quantity }) => quantity),
  amount: sum(lines, lineAmount),
});

export const volumeOf = ({ stock, quantity }: Stocked & Priced) =>
  (Number(stock?.volume) || 0) * quantity;

export const LineTotals = ({ line }: { line: Stocked & Priced }) => (
  <Text style={[s.pa(12), s.fSize(13), s.color(palette.body), tabularDigits]}>
    小计:￥{money(lineAmount(line))}
    {'   '}体积: {volumeOf(line).toFixed(2)}m³
  </Text>
);

interface Texts<L> {
  /** "调拨数量" */
  quantity: string;
  /** "销售价格(元)" */
  price: string;
  notes?: (stock: StockRow) => StockNote[];
  rules?: Check<L>[];
}

/** The fields of a line whose goods leave the stock at a price. */
export const pricedLineFields = <L extends Stocked & Priced>(texts: Texts<L>): Field<L>[] => [
  {
    kind: 'block',
    key: 'stock',
    rules: [
      [({ stock }) => !stock?.invStatusId, (_, position) => `请选择第${position}件商品的库存状态`],
    ],
    draw: ({ stock }) =>
      stock && (
        <StockFacts
          stock={stock}
          name={joined('/', stock.model, stock.colour)}
          grade={joined(' ', stock.invStatusName, stock.invStatusTypeName)}
          notes={[
            ['物料编码：', stock.materialCode],
            ['可用：', stock.bigQty || 0],
            ...(texts.notes?.(stock) ?? []),
            ['仓库：', stock.warehouseName],
            ['货主：', isOne(stock.isChooseOwnerNumber) && stock.ownerName],
          ]}
        />
      ),
  },
  { kind: 'quantity', key: 'quantity', label: texts.quantity, min: 1, max: 99999 },
  {
    kind: 'amount',
    key: 'price',
    label: texts.price,
    required: (_, position) => `请输入第${position}件商品的销售价格`,
    rules: [
      [
        ({ price }) => !(Number(price) > 0),
        (_, position) => `第${position}件商品的销售价格不能为0`,
      ],
      ...(texts.rules ?? []),
    ],
  },
];
