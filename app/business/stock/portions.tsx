import type { Option } from '../../api';
import type { Field, LinesField } from '../../components/screen/form/fields';
import { ProductRow, type ProductRowProps } from '../../components/screen/ProductRow';

/** Pieces of one line that come into one warehouse, or leave it. */
export interface Portion {
  warehouse?: Option;
  quantity: number;
}

/** A line of a document whose goods come into stock, or leave it. */
export interface StockLine {
  goods: ProductRowProps;
  /** Pieces that have not been moved yet. */
  rest: number;
  warehouses: Option[];
  portions: Portion[];
}

const movedIn = (portions: Portion[]) => portions.reduce((sum, { quantity }) => sum + quantity, 0);

/** How many pieces a portion can have, beside all others; without one, a new portion. */
export const roomFor = ({ rest, portions }: StockLine, portion?: Portion) =>
  Math.max(0, rest - movedIn(portions.filter(other => other !== portion)));

/** What is still to be moved, as one portion: whoever moves it all only has to confirm. */
export const atOnce = ({ rest, warehouses }: Pick<StockLine, 'rest' | 'warehouses'>): Portion[] =>
  rest > 0 ? [{ warehouse: warehouses[0], quantity: rest }] : [];

const portions = (way: string): Field<StockLine> => ({
  kind: 'lines',
  key: 'portions',
  label: way,
  shown: ({ rest }) => rest > 0,
  fields: (line: StockLine): Field<Portion>[] => [
    {
      kind: 'choice',
      key: 'warehouse',
      label: '仓库',
      options: line.warehouses,
      required: '请选择仓库',
      search: true,
    },
    {
      kind: 'quantity',
      key: 'quantity',
      label: `${way}数量`,
      max: portion => roomFor(line, portion),
    },
  ],
  blank: line => ({ warehouse: line.warehouses[0], quantity: roomFor(line) }),
  add: '继续添加',
});

/** The goods of a document, each split over as many warehouses as the user likes. "入库", "出库" */
export const stockLines = <V extends { lines: StockLine[] }>(
  way: string,
): LinesField<V, StockLine> => ({
  kind: 'lines',
  key: 'lines',
  label: '',
  fields: [
    { kind: 'block', key: 'goods', draw: ({ goods }) => <ProductRow {...goods} /> },
    portions(way),
  ],
  rules: [[({ lines }) => !lines.some(line => movedIn(line.portions)), `${way}数量需大于0！`]],
});
