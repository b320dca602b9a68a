import type { Option } from '../../api';
import type { Field, LinesField } from '../../components/screen/form/fields';
import { ProductRow, type ProductRowProps } from '../../components/screen/ProductRow';
import { isOne } from '../../core/CommonUtils';
import { StockFacts } from './StockFacts';
import { pickStock, type Stocked, type StockQuestion } from './stock';

/** Pieces of one line that come into one warehouse, or leave one line of the stock. */
export interface Portion extends Stocked {
  warehouse?: Option;
  quantity: number;
}

/** A line of a document whose goods come into stock, or leave it. */
export interface StockLine {
  goods: ProductRowProps;
  /** Pieces that have not been moved yet. */
  rest: number;
  /** Where they can go. */
  warehouses?: Option[];
  /** From which stock they can be taken. */
  stock?: StockQuestion;
  portions: Portion[];
}

const movedIn = (portions: Portion[]) => portions.reduce((sum, { quantity }) => sum + quantity, 0);

/** How many pieces a portion can have, beside all others; without one, a new portion. */
export const roomFor = ({ rest, portions }: StockLine, portion?: Portion) =>
  Math.max(0, rest - movedIn(portions.filter(other => other !== portion)));

/** What is still to be moved, as one portion: whoever moves it all only has to confirm. */
export const atOnce = (rest: number, warehouses: Option[]): Portion[] =>
  rest > 0 ? [{ warehouse: warehouses[0], quantity: rest }] : [];

const quantity = (way: string, line: StockLine): Field<Portion> => ({
  kind: 'quantity',
  key: 'quantity',
  label: `${way}数量`,
  max: portion => roomFor(line, portion),
});

type Split = LinesField<StockLine, Portion>;

const basics = (way: string) => ({ kind: 'lines', key: 'portions', label: way }) as const;

const byWarehouse = (way: string): Split => ({
  ...basics(way),
  shown: ({ rest, warehouses }) => warehouses && rest > 0,
  fields: line => [
    {
      kind: 'choice',
      key: 'warehouse',
      label: '仓库',
      options: line.warehouses ?? [],
      required: '请选择仓库',
      search: true,
    },
    quantity(way, line),
  ],
  blank: line => ({ warehouse: line.warehouses?.[0], quantity: roomFor(line) }),
  add: '继续添加',
});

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
              ['物料编码：', stock.materialCode ?? stock.material],
              ['可用：', stock.bigQty || 0],
              ['质量等级：', stock.invStatusName],
              ['补差类型：', stock.invStatusTypeName],
              ['仓库：', stock.wmrWarehouseName],
              ['入库时间：', stock.inInvDate],
              ['货主：', isOne(stock.isChooseOwnerNumber) && stock.ownerName],
            ]}
          />
        ),
    },
    quantity(way, line),
  ],
  async pick({ stock = {}, portions }, instead) {
    const picked = await pickStock(stock, portions);
    const portion = picked && { stock: picked.row, quantity: 0 };
    if (!portion) return undefined;
    return instead
      ? portions.map(other => (other === instead ? portion : other))
      : [...portions, portion];
  },
  add: `添加${way}信息`,
});

/**
 * The goods of a document, each split over as many warehouses, or lines of the stock, as the user
 * likes. "入库", "出库"
 */
export const stockLines = <V extends { lines: StockLine[] }>(
  way: string,
): LinesField<V, StockLine> => ({
  kind: 'lines',
  key: 'lines',
  label: '',
  fields: [
    { kind: 'block', key: 'goods', draw: ({ goods }) => <ProductRow {...goods} /> },
    byWarehouse(way),
    byStock(way),
  ],
  rules: [[({ lines }) => !lines.some(line => movedIn(line.portions)), '入库数量需大于0！']],
});
