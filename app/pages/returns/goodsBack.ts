import { dms, type Option, options } from '../../api';
import type { Id } from '../../api/records/common';
import {
  found,
  type Goods,
  type Portion,
  type StockLine,
  type StockRow,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

/** A line of an order or a return whose goods go back. Which counts it has depends on the document. */
export interface BackLine {
  productCode: Id;
  model: string;
  zzprdmodel?: string;
  materialCode?: string;
  bprice?: Id;
  invStatusId?: Id;
  invStatusType?: Id;
  invStatusName?: string;
  shippedBqty?: Id;
  borderedQty?: Id;
  waitStockBQty?: Id;
  unReturnQty?: Id;
  receivedQtyNew?: Id;
  bQty?: Id;
  inboundQty?: Id;
  breturnQty?: Id;
  /** How it was split already: over warehouses that take it in, or over lines of the stock. */
  outBoundItem?: {
    zpReturnNum?: Id;
    cctReturnNum?: Id;
    ckObj?: { cId: Id; name: string };
    outNum?: Id;
    data?: StockRow;
  }[];
}

/** The order or the return itself. */
export interface BackOrder {
  documentNum: string;
  documentType?: string;
  customerName?: string;
  supplierName?: string;
  address?: string;
  addressDesc?: string;
  refNum?: string;
  outWarehouseName?: string;
  outWarehouseList?: string;
  warehouseName?: string;
  warehouseCode?: Id;
  storeName?: string;
  documentDate?: string;
  documentDateStr?: string;
  message?: string;
  orgId?: Id;
  isDistributorReturns?: Id;
  itemList?: BackLine[];
  returnOrderItemList?: BackLine[];
}

interface MovedLine extends StockLine {
  of: BackLine;
}

/** What a form about goods that go back holds. */
export interface Back {
  order: BackOrder;
  message: string;
  lines: MovedLine[];
}

const number = (value: unknown) => Number(value) || 0;

interface Told extends Omit<StockLine, 'goods' | 'rest'> {
  rest: unknown;
  counts: Goods['counts'];
  notes?: Goods['notes'];
  price?: unknown;
}

/** What a line shows of itself, and what can be moved of it. */
export const lineOf = (of: BackLine, { counts, notes, price, ...line }: Told): MovedLine => ({
  ...line,
  of,
  rest: Math.max(0, number(line.rest)),
  goods: {
    picture: HostConfig.productPicture(of.productCode),
    name: of.model,
    ...{ counts, notes, price, zeros: true },
  },
});

export function backOf(
  given: BackOrder | undefined,
  from: 'itemList' | 'returnOrderItemList',
  draw: (line: BackLine, order: BackOrder) => MovedLine,
): Back {
  const order = found(given);
  const lines = (order[from] ?? []).map(line => draw(line, order));
  return { order, message: '', lines };
}

/** The dealer's own warehouses; nothing where it has none, and nobody can be asked to choose. */
export async function ownWarehouses(orgId?: Id): Promise<Option[] | undefined> {
  const asked = orgId === undefined ? { _loading: true } : { orgId };
  const as = orgId === undefined ? undefined : 'dealer';
  const answer = dms('getWarehouseList', { ...asked, warehouseType: '70' }, { as });
  const warehouses = await options(answer, { from: 'data', key: 'cId' });
  return warehouses.length ? warehouses : undefined;
}

type Write<Record> = (line: BackLine, portion: Portion) => Record;

/** One record for each portion, as far as it holds something. */
export const written = <Record>(
  lines: MovedLine[],
  write: Write<Record>,
  { empty }: { empty?: boolean } = {},
) =>
  lines.flatMap(({ of, portions }) =>
    portions
      .filter(({ quantity, damaged }) => empty || quantity || damaged)
      .map(portion => write(of, portion)),
  );

const product = ({ model, productCode }: BackLine) => ({ model, productCode });

/** What each operation wants to know of a portion. */
export const records = {
  /** A dealer books what came back from its sales. */
  received: (line, { quantity, damaged = 0, warehouse }) => ({
    ...product(line),
    materialCode: line.materialCode,
    borderedQty: quantity,
    bprice: line.bprice,
    amount: (quantity + damaged) * number(line.bprice),
    invStatusId: line.invStatusId,
    invStatusType: line.invStatusType,
    warehouseId: warehouse?.key,
    imperfectQty: damaged,
    ordinaryQty: quantity,
  }),
  /** An agent takes in what a distributor has sent. */
  takenIn: (line, { quantity, damaged = 0, warehouse }) => ({
    ...product(line),
    materialCode: line.materialCode,
    invStatusId: line.invStatusId,
    ordinaryQty: quantity,
    imperfectQty: damaged,
    warehouseId: warehouse?.key ?? '',
    bprice: line.bprice,
  }),
  /** A sale is to go back. */
  recalled: (line, { quantity }) => ({
    ...product(line),
    borderedQty: quantity,
    bprice: line.bprice,
    amount: quantity * number(line.bprice),
  }),
  /** A purchase goes back, from a warehouse or from a line of the stock. */
  returned: (line, { quantity, warehouse, stock }) => ({
    model: stock?.model ?? line.model,
    productCode: line.productCode,
    borderedQty: quantity,
    bprice: line.bprice,
    amount: quantity * number(line.bprice),
    invStatusId: stock ? (stock.invStatusId ?? '') : line.invStatusId,
    invStatusName: stock ? (stock.invStatusName ?? '') : line.invStatusName,
    warehouseId: stock ? (stock.wmrWarehouse ?? '') : warehouse?.key,
  }),
  /** What the agent wants back leaves the stock. */
  shipped: (line, { quantity, stock }) => ({
    model: stock?.model,
    productCode: line.productCode,
    outboundQty: quantity,
    invStatusId: stock?.invStatusId ?? '',
    warehouseId: stock?.wmrWarehouse ?? '',
  }),
} satisfies Record<string, Write<object>>;
