import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import { joined } from '../../components/screen/phrases';
import { askPage, visitPage } from '../../core/popups/askPage';
import { ShownError } from '../../core/ShownError';

/** A line of an order or a document that goes out of stock. */
export interface Stocked {
  stock?: StockRow;
}

/** Types of warehouses: the dealer's own, and those that it shares with others. */
export const warehouses = { own: '70', shared: '20' };

export const isShared = ({ stock }: Stocked) => `${stock?.wmrWarehouseType}` === warehouses.shared;

/** The code of its material, by whichever name the list has it. */
export const materialOf = ({ materialCode, material, dmsProductModel }: Partial<StockRow> = {}) =>
  materialCode || material || dmsProductModel?.materialCode;

type Flag = boolean | Id;

/** Which stock can be picked, and what is asked for with it. */
export interface StockQuestion {
  /** The list to begin with: it offers sets, single pieces and samples then. */
  defaultUrl?: 'findMaterialInventoryList';
  /** What is searched for at first. */
  type?: string;
  productCode?: Id;
  zzprdmodel?: string;
  /** The model must be exactly this one. */
  isFuzzy?: Flag;
  /** Only this product will do. */
  pageType?: 'NewTheorderdetails';
  orgId?: Id;
  warehouseId?: Id;
  wmrWarehouseType?: Id;
  invStatusId?: Id;
  invStatusType?: Id;
  bigQtyLockMin?: Id;
  isO2O?: Flag;
  /** Whose samples. */
  storeCode?: Id;
  /** Owners to choose from; samples and a scanner; the organisation in each row. */
  isShowShipper?: Flag;
  isLingshouluru?: Flag;
  orgShow?: boolean;
  /** The retail price isn't wanted. */
  isLingshou?: Flag;
  /** The dealer whose price is. */
  kdvCode?: Id;
  /** Stands above the list. */
  promptText?: string;
  /** Only single pieces, for samples, of one material group. */
  from?: 'Prototype';
  wlzCode?: Id;
}

/** The stock that the user picks, and what it costs the dealer who was asked about. */
export async function pickStock(question: StockQuestion, lines: Stocked[] = []) {
  let picked: { row: StockRow; price?: number } | undefined;
  await visitPage('CommodityNew', {
    ...question,
    outBoundItem: lines.map(({ stock }) => ({ data: stock })),
    custname: (row: StockRow, price?: number) => {
      picked = { row, price };
    },
  });
  return picked;
}

/** The same for documents within the dealer's own stock. */
export const pickProduct = (
  from: 'Commodity' | 'CommodityNew2',
  question: Pick<StockQuestion, 'type' | 'orgId' | 'warehouseId'> = {},
) => askPage<StockRow>(from, { ...question }, 'custname');

type Field = keyof StockRow;

const place: Field[] = ['orgCode', 'wmrWarehouse', 'productCode'];

/** What tells one stock line from another. */
export const stockFields: Field[] = [
  ...place,
  'invStatusId',
  'invStatusType',
  'ownerNumber',
  'isChooseOwnerNumber',
];

const text = (value: unknown) => `${value ?? ''}`;

/** Whether two stock lines are the same one, as far as these fields tell. */
export const isSameStock = (one: StockRow, other: StockRow, by = stockFields) =>
  by.every(field => text(one[field]) === text(other[field]));

/** The name of its grade, as both systems have it. */
export const gradeOf = ({ wmrInvStatusName, invStatusName }: StockRow) =>
  joined('/', wmrInvStatusName, invStatusName);

const kindOf = (stock: StockRow) => gradeOf(stock) + text(stock.invStatusType);

/**
 * The lines of a document with what was picked: a line that has the same stock gets one more; else it
 * is a new line, or stands in place of `instead`. One document never takes two grades of a product
 * from one warehouse.
 */
export function takeStock<Line extends Stocked & { quantity: number }>(
  lines: Line[],
  taken: Line,
  instead?: Line,
  by = stockFields,
): Line[] {
  const { stock } = taken;
  if (!stock?.productCode) throw new ShownError('产品编码不能为空！');
  const others = lines.filter(other => other !== instead);
  const has = (test: (known: StockRow) => boolean) => (other: Line) =>
    !!other.stock && test(other.stock);
  const same = others.find(has(known => isSameStock(known, stock, by)));
  if (same)
    return lines.map(other =>
      other === same ? { ...other, quantity: other.quantity + 1 } : other,
    );
  if (
    others.some(has(known => isSameStock(known, stock, place) && kindOf(known) !== kindOf(stock)))
  )
    throw new ShownError('相同产品质量等级和补差类型必须保持一致，请重新选择', 'info');
  return instead ? lines.map(other => (other === instead ? taken : other)) : [...lines, taken];
}
