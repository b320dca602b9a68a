import type { Option } from '../../api';
import type { StockRow } from '../../api/records/stock';
import { firstLoaded, type OptionsOrLoad } from '../../components/refusals';
import { aligned, money, sum } from '../../components/screen/figures';
import type { Field, LinesField } from '../../components/screen/form/fields';
import { ProductRow, type ProductRowProps } from '../../components/screen/ProductRow';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { isOne } from '../../core/CommonUtils';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';
import { type AtHand, StockAtHand } from './StockAtHand';
import { StockFacts } from './StockFacts';
import { isSameStock, materialOf, pickStock, type Stocked, type StockQuestion } from './stock';

/** Pieces of one line that come into one warehouse, or leave one line of the stock. */
export interface StockPortion extends Stocked {
  warehouse?: Option;
  quantity: number;
  /** Damaged pieces, beside the others. */
  damaged?: number;
}

/** A line of a document whose goods come into stock, or leave it. */
export interface StockLine {
  goods: ProductRowProps;
  /** Pieces that have not been moved yet. */
  rest: number;
  /** Where they can go, or how to ask once more when one is to be chosen. */
  warehouses?: OptionsOrLoad;
  /** From which stock they can be taken. */
  stock?: StockQuestion;
  /** Its seller has no types of price difference. */
  plain?: boolean;
  /** What there is of it, place by place. */
  atHand?: AtHand[];
  /** Why more can't be taken from some stock. */
  refuse?: (stock: StockRow) => string | undefined;
  /** So many can be entered; whether they are too many is told when they are sent. */
  most?: number;
  /** Its portions are those that it came with, and "fixed" ones stay where they are. */
  given?: boolean | 'fixed';
  portions: StockPortion[];
}

const movedIn = (portions: StockPortion[]) =>
  sum(portions, ({ quantity, damaged = 0 }) => quantity + damaged);

/** How many pieces a portion can have, beside all others; without one, a new portion. */
const roomFor = ({ rest, portions }: StockLine, portion?: StockPortion) =>
  Math.max(0, rest - movedIn(portions.filter(other => other !== portion)));

/** What is still to be moved, as one portion: to move all of it, the user only has to confirm. */
export const atOnce = (rest: number, warehouses: OptionsOrLoad): StockPortion[] =>
  rest > 0 ? [{ warehouse: firstLoaded(warehouses), quantity: rest }] : [];

/** How many pieces; damaged ones are counted apart where there can be any. */
const quantities = (way: string, line: StockLine, damaged = ''): Field<StockPortion>[] => [
  {
    kind: 'quantity',
    key: 'quantity',
    label: `${damaged && '正品'}${way}数量`,
    max: portion => line.most ?? roomFor(line, portion) - (portion.damaged ?? 0),
  },
  {
    kind: 'quantity',
    key: 'damaged',
    label: `${damaged}${way}数量`,
    shown: () => damaged,
    max: portion => roomFor(line, portion) - portion.quantity,
  },
];

const warehouse = ({ warehouses, given }: StockLine): Field<StockPortion> => ({
  kind: 'choice',
  key: 'warehouse',
  label: '仓库',
  options: warehouses ?? [],
  shown: () => warehouses,
  disabled: () => given === 'fixed',
  required: true,
  rules: [[portion => !portion.warehouse && movedIn([portion]), '请选择仓库']],
  search: true,
});

type Split = LinesField<StockLine, StockPortion>;

const basics = (way: string) => ({ kind: 'lines', key: 'portions', label: way }) as const;

const byWarehouse = (way: string): Split => ({
  ...basics(way),
  shown: ({ rest, warehouses, given }) => warehouses && rest > 0 && !given,
  fields: line => [warehouse(line), ...quantities(way, line)],
  blank: line => ({ warehouse: firstLoaded(line.warehouses), quantity: roomFor(line) }),
  add: '继续添加',
});

/** What the pieces of a portion come to, where a price is told. */
const subtotal = ({ goods }: StockLine): Field<StockPortion> => ({
  kind: 'block',
  key: 'quantity',
  shown: () => goods.price !== undefined,
  draw: portion => (
    <Text style={[s.pt(8), s.utxr, s.fSize(13), s.color(palette.alert), aligned]}>
      小计：￥{money(movedIn([portion]) * Number(goods.price))}
    </Text>
  ),
});

const asGiven = (way: string, damaged?: string): Split => ({
  ...basics(way),
  label: '',
  shown: ({ given }) => given,
  fields: line => [warehouse(line), ...quantities(way, line, damaged), subtotal(line)],
});

/** The line without the pieces that its stock doesn't hold any more. */
const covered = (line: StockLine): StockLine => ({
  ...line,
  portions: line.portions.map(portion => ({
    ...portion,
    quantity: Math.min(portion.quantity, Number(portion.stock?.bigQty) || 0),
  })),
});

/** Takes what is still missing out of this stock, together with what was taken from there before. */
function takeMissing(line: StockLine, stock: StockRow): StockPortion[] {
  const { portions } = line;
  const before = portions.find(taken => taken.stock && isSameStock(taken.stock, stock));
  const quantity = Math.min(roomFor(line, before), Number(stock.bigQty) || 0);
  if (!before) return [...portions, { stock, quantity }];
  if (quantity <= before.quantity) throw new ShownError('暂无符合条件的库存');
  return portions.map(taken => (taken === before ? { ...before, stock, quantity } : taken));
}

const atHand: Field<StockLine> = {
  kind: 'block',
  key: 'portions',
  shown: line => line.atHand,
  draw: (line, set) => (
    <StockAtHand
      places={line.atHand ?? []}
      enough={!roomFor(covered(line))}
      onTake={stock => set({ portions: takeMissing(covered(line), stock) })}
    />
  ),
};

const byStock = (way: string): Split => ({
  ...basics(way),
  shown: ({ stock }) => stock,
  fields: line => [
    {
      kind: 'block',
      key: 'stock',
      draw: ({ stock }) =>
        stock && (
          <StockFacts
            stock={stock}
            notes={[
              ['物料编码：', materialOf(stock)],
              ['可用：', stock.bigQty || 0],
              ['质量等级：', stock.invStatusName],
              ['补差类型：', !line.plain && stock.invStatusTypeName],
              ['仓库：', stock.wmrWarehouseName],
              ['入库时间：', stock.inInvDate],
              ['货主：', isOne(stock.isChooseOwnerNumber) && stock.ownerName],
            ]}
          />
        ),
    },
    ...quantities(way, line),
  ],
  async pick({ stock = {}, portions, refuse }, instead) {
    const picked = await pickStock(stock, portions);
    const portion = picked && { stock: picked.row, quantity: 0 };
    if (!portion) return undefined;
    const refusal = !instead && refuse?.(portion.stock);
    if (refusal) throw new ShownError(refusal);
    return instead
      ? portions.map(other => (other === instead ? portion : other))
      : [...portions, portion];
  },
  add: `添加${way}信息`,
});

interface Words {
  /** Told when nothing is moved at all. */
  nothing?: string;
  /** What damaged pieces are called, where they are counted apart. */
  damaged?: string;
  /** Lines can be left out, but for the last one: that is told then. */
  keepOne?: string;
}

/**
 * The goods of a document, each split over as many warehouses, or lines of the stock, as the user
 * likes. "入库", "出库"
 */
export const stockLines = <V extends { lines: StockLine[] }>(
  way: string,
  { nothing = '入库数量需大于0！', damaged, keepOne }: Words = {},
): LinesField<V, StockLine> => ({
  kind: 'lines',
  key: 'lines',
  label: keepOne ? '商品' : '',
  fields: [
    { kind: 'block', key: 'goods', draw: ({ goods }) => <ProductRow {...goods} /> },
    atHand,
    byWarehouse(way),
    byStock(way),
    asGiven(way, damaged),
  ],
  rules: [[({ lines }) => !lines.some(line => movedIn(line.portions)), nothing]],
  keepOne,
});
