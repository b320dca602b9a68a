import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import { joined } from '../../components/screen/phrases';
import { askPage, visitPage } from '../../core/popups/askPage';
import { ShownError } from '../../core/ShownError';

/** A line whose goods come from the stock. */
export interface Stocked {
  stock?: StockRow;
}

export const warehouseTypes = { own: '70', shared: '20' };

export const isShared = ({ stock }: Stocked) =>
  `${stock?.wmrWarehouseType}` === warehouseTypes.shared;

/** The code of the material. Its field differs by list. */
export const materialOf = ({ materialCode, material, dmsProductModel }: Partial<StockRow> = {}) =>
  materialCode || material || dmsProductModel?.materialCode;

type Flag = boolean | Id;

/** The params of the pages on which stock is picked. */
export interface StockQuery {
  /** The list that is shown first. With it, the page has tabs for sets and for single pieces. */
  defaultUrl?: 'findMaterialInventoryList';
  /** The initial search text. */
  type?: string;
  productCode?: Id;
  zzprdmodel?: string;
  /** If set, the model must match exactly. */
  isFuzzy?: Flag;
  /** Only this product can be picked. */
  pageType?: 'NewTheorderdetails';
  orgId?: Id;
  warehouseId?: Id;
  wmrWarehouseType?: Id;
  invStatusId?: Id;
  invStatusType?: Id;
  bigQtyLockMin?: Id;
  isO2O?: Flag;
  /** The store whose samples are offered. */
  storeCode?: Id;
  /** Adds a filter for the owner of the stock. */
  isShowShipper?: Flag;
  /** Also offers samples, and a scanner. */
  isLingshouluru?: Flag;
  /** Shows the organisation in each row. */
  orgShow?: boolean;
  /** The retail price isn't needed. */
  isLingshou?: Flag;
  /** The dealer whose price is requested. */
  kdvCode?: Id;
  /** Text above the list. */
  promptText?: string;
  /** Offers only single pieces of one material group, which become samples. */
  from?: 'Prototype';
  wlzCode?: Id;
}

/** Lets the user pick stock. The price is the one for the dealer `kdvCode`. */
export async function pickStock(query: StockQuery, lines: Stocked[] = []) {
  let result: { row: StockRow; price?: number } | undefined;
  await visitPage('CommodityNew', {
    ...query,
    outBoundItem: lines.map(({ stock }) => ({ data: stock })),
    custname: (row: StockRow, price?: number) => {
      result = { row, price };
    },
  });
  return result;
}

/** The same for documents within the dealer's own stock. */
export const pickProduct = (
  from: 'Commodity' | 'CommodityNew2',
  query: Pick<StockQuery, 'type' | 'orgId' | 'warehouseId'> = {},
) => askPage<StockRow>(from, { ...query }, 'custname');

type Field = keyof StockRow;

const placeFields: Field[] = ['orgCode', 'wmrWarehouse', 'productCode'];

/** The fields that identify a row of the stock. */
export const stockFields: Field[] = [
  ...placeFields,
  'invStatusId',
  'invStatusType',
  'ownerNumber',
  'isChooseOwnerNumber',
];

const text = (value: unknown) => `${value ?? ''}`;

/** Whether two rows are the same stock, compared by these fields. */
export const isSameStock = (a: StockRow, b: StockRow, fields = stockFields) =>
  fields.every(field => text(a[field]) === text(b[field]));

/** The name of the grade in both systems. */
export const gradeOf = ({ wmrInvStatusName, invStatusName }: StockRow) =>
  joined('/', wmrInvStatusName, invStatusName);

const gradeKey = (stock: StockRow) => gradeOf(stock) + text(stock.invStatusType);

interface TakenLine extends Stocked {
  quantity: number;
  /** Coupons of its own: of an end user's order, or entered by the dealer. */
  ordered?: object;
  codes?: object[];
}

/**
 * Adds picked stock to the lines of a document. A line with the same stock gets the pieces, unless they have
 * coupons of their own. Otherwise the stock becomes a new line, or replaces `replacedLine`. A document can't
 * take two grades of a product from one warehouse.
 */
export function takeStock<Line extends TakenLine>(
  lines: Line[],
  takenLine: Line,
  replacedLine?: Line,
  fields = stockFields,
): Line[] {
  const { stock } = takenLine;
  if (!stock?.productCode) throw new ShownError('产品编码不能为空！');
  const otherLines = lines.filter(other => other !== replacedLine);
  const matches = (test: (row: StockRow) => boolean) => (other: Line) =>
    !!other.stock && test(other.stock);
  const existing = otherLines.find(matches(row => isSameStock(row, stock, fields)));
  if (existing && !takenLine.ordered && !takenLine.codes?.length)
    return otherLines.map(other =>
      other === existing ? { ...other, quantity: other.quantity + takenLine.quantity } : other,
    );
  if (
    otherLines.some(
      matches(row => isSameStock(row, stock, placeFields) && gradeKey(row) !== gradeKey(stock)),
    )
  )
    throw new ShownError('相同产品质量等级和补差类型必须保持一致，请重新选择', 'info');
  return replacedLine
    ? lines.map(other => (other === replacedLine ? takenLine : other))
    : [...lines, takenLine];
}
