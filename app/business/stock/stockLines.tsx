import type { Option } from '../../api';
import type { StockRow } from '../../api/records/stock';
import { firstLoaded, type OptionsOrLoad } from '../../components/refusals';
import { money, sum, tabularDigits } from '../../components/screen/figures';
import type { Field, LinesField } from '../../components/screen/form/fields';
import { ProductRow, type ProductRowProps } from '../../components/screen/ProductRow';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { isOne } from '../../core/CommonUtils';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';
import { type AtHand, StockAtHand } from './StockAtHand';
import { StockFacts } from './StockFacts';
import { isSameStock, materialOf, pickStock, type Stocked, type StockQuery } from './stock';

/** Some pieces of a line: those that go into one warehouse, or leave one row of the stock. */
export interface StockPortion extends Stocked {
  warehouse?: Option;
  quantity: number;
  /** Damaged pieces; `quantity` doesn't include them. */
  damaged?: number;
}

/** A line of a document that moves goods into the stock, or out of it. */
export interface StockLine {
  goods: ProductRowProps;
  /** Pieces that have not been moved yet. */
  remaining: number;
  /** The warehouses to choose from; a function loads them again if that failed before. */
  warehouses?: OptionsOrLoad;
  /** Query for the stock from which pieces can be taken. */
  stock?: StockQuery;
  /** Hides the type of price difference, which this seller doesn't have. */
  hidesDifference?: boolean;
  /** The available quantity in each place. */
  atHand?: AtHand[];
  /** Returns a message if no more pieces can be taken from a stock. */
  refuse?: (stock: StockRow) => string | undefined;
  /** The highest quantity that can be entered. Only the back end checks whether it is too high. */
  maxQuantity?: number;
  /** The portions are predefined; "fixed": their warehouses can't be changed either. */
  predefined?: boolean | 'fixed';
  portions: StockPortion[];
}

const piecesIn = (portions: StockPortion[]) =>
  sum(portions, ({ quantity, damaged = 0 }) => quantity + damaged);

/** How many pieces a portion can have in addition to the others; without `portion`, a new one. */
const maxPieces = ({ remaining, portions }: StockLine, portion?: StockPortion) =>
  Math.max(0, remaining - piecesIn(portions.filter(other => other !== portion)));

/** One portion with all remaining pieces: to move them all, the user only has to confirm. */
export const singlePortion = (remaining: number, warehouses: OptionsOrLoad): StockPortion[] =>
  remaining > 0 ? [{ warehouse: firstLoaded(warehouses), quantity: remaining }] : [];

/** Quantity fields. `damagedName` is the name of damaged pieces, if they are counted separately. */
const quantityFields = (
  direction: string,
  line: StockLine,
  damagedName = '',
): Field<StockPortion>[] => [
  {
    kind: 'quantity',
    key: 'quantity',
    label: `${damagedName && '正品'}${direction}数量`,
    max: portion => line.maxQuantity ?? maxPieces(line, portion) - (portion.damaged ?? 0),
  },
  {
    kind: 'quantity',
    key: 'damaged',
    label: `${damagedName}${direction}数量`,
    shown: () => damagedName,
    max: portion => maxPieces(line, portion) - portion.quantity,
  },
];

const warehouseField = ({ warehouses, predefined }: StockLine): Field<StockPortion> => ({
  kind: 'choice',
  key: 'warehouse',
  label: '仓库',
  options: warehouses ?? [],
  shown: () => warehouses,
  disabled: () => predefined === 'fixed',
  required: true,
  rules: [[portion => !portion.warehouse && piecesIn([portion]), '请选择仓库']],
  search: true,
});

type PortionsField = LinesField<StockLine, StockPortion>;

const portionsField = (direction: string) =>
  ({ kind: 'lines', key: 'portions', label: direction }) as const;

const portionsByWarehouse = (direction: string): PortionsField => ({
  ...portionsField(direction),
  shown: ({ remaining, warehouses, predefined }) => warehouses && remaining > 0 && !predefined,
  fields: line => [warehouseField(line), ...quantityFields(direction, line)],
  newLine: line => ({ warehouse: firstLoaded(line.warehouses), quantity: maxPieces(line) }),
  add: '继续添加',
});

/** The amount of a portion, if the goods have a price. */
const subtotalField = ({ goods }: StockLine): Field<StockPortion> => ({
  kind: 'block',
  key: 'quantity',
  shown: () => goods.price !== undefined,
  draw: portion => (
    <Text style={[s.pt(8), s.utxr, s.fSize(13), s.color(palette.alert), tabularDigits]}>
      小计：￥{money(piecesIn([portion]) * Number(goods.price))}
    </Text>
  ),
});

const givenPortions = (direction: string, damagedName?: string): PortionsField => ({
  ...portionsField(direction),
  label: '',
  shown: ({ predefined }) => predefined,
  fields: line => [
    warehouseField(line),
    ...quantityFields(direction, line, damagedName),
    subtotalField(line),
  ],
});

/** Reduces the portions to what their stock still contains. */
const limitToStock = (line: StockLine): StockLine => ({
  ...line,
  portions: line.portions.map(portion => ({
    ...portion,
    quantity: Math.min(portion.quantity, Number(portion.stock?.bigQty) || 0),
  })),
});

/** Takes the missing pieces from this stock, in one portion with those that were taken from it before. */
function takeMissing(line: StockLine, stock: StockRow): StockPortion[] {
  const { portions } = line;
  const existing = portions.find(taken => taken.stock && isSameStock(taken.stock, stock));
  const quantity = Math.min(maxPieces(line, existing), Number(stock.bigQty) || 0);
  if (!existing) return [...portions, { stock, quantity }];
  if (quantity <= existing.quantity) throw new ShownError('暂无符合条件的库存');
  return portions.map(taken => (taken === existing ? { ...existing, stock, quantity } : taken));
}

const atHandField: Field<StockLine> = {
  kind: 'block',
  key: 'portions',
  shown: line => line.atHand,
  draw: (line, set) => (
    <StockAtHand
      places={line.atHand ?? []}
      isComplete={!maxPieces(limitToStock(line))}
      onTake={stock => set({ portions: takeMissing(limitToStock(line), stock) })}
    />
  ),
};

const portionsByStock = (direction: string): PortionsField => ({
  ...portionsField(direction),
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
              ['补差类型：', !line.hidesDifference && stock.invStatusTypeName],
              ['仓库：', stock.wmrWarehouseName],
              ['入库时间：', stock.inInvDate],
              ['货主：', isOne(stock.isChooseOwnerNumber) && stock.ownerName],
            ]}
          />
        ),
    },
    ...quantityFields(direction, line),
  ],
  async pick({ stock = {}, portions, refuse }, replacedPortion) {
    const selection = await pickStock(stock, portions);
    const portion = selection && { stock: selection.row, quantity: 0 };
    if (!portion) return undefined;
    const refusal = !replacedPortion && refuse?.(portion.stock);
    if (refusal) throw new ShownError(refusal);
    return replacedPortion
      ? portions.map(other => (other === replacedPortion ? portion : other))
      : [...portions, portion];
  },
  add: `添加${direction}信息`,
});

interface Texts {
  /** The message if no pieces are moved at all. */
  emptyMessage?: string;
  /** Name of damaged pieces, if they are counted separately. */
  damaged?: string;
  /** Lines can be removed, except the last one. This message explains it. */
  keepOne?: string;
}

/**
 * The goods of a document. The user can split each line over several warehouses, or rows of the
 * stock. `direction` is "入库" or "出库".
 */
export const stockLines = <V extends { lines: StockLine[] }>(
  direction: string,
  { emptyMessage = '入库数量需大于0！', damaged, keepOne }: Texts = {},
): LinesField<V, StockLine> => ({
  kind: 'lines',
  key: 'lines',
  label: keepOne ? '商品' : '',
  fields: [
    { kind: 'block', key: 'goods', draw: ({ goods }) => <ProductRow {...goods} /> },
    atHandField,
    portionsByWarehouse(direction),
    portionsByStock(direction),
    givenPortions(direction, damaged),
  ],
  rules: [[({ lines }) => !lines.some(line => piecesIn(line.portions)), emptyMessage]],
  keepOne,
});
