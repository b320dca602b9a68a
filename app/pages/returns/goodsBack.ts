import { dms, type Option, options } from '../../api';
import type { Id } from '../../api/records/common';
import {
  type Fact,
  found,
  type Goods,
  number,
  palette,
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

export interface MovedLine extends StockLine {
  of: BackLine;
}

/** What a form about goods that go back holds. */
export interface Back {
  order: BackOrder;
  message: string;
  lines: MovedLine[];
}

export const isByAgent = ({ documentType }: BackOrder) => documentType === 'normal';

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
    counts,
    notes,
    price,
    zeros: true,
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

/** What the forms of an agent say of a sale. */
export const saleFacts = (
  order: BackOrder,
  { number, date, retail }: { number?: string; date?: string; retail: boolean },
): Fact[] => [
  ['地址：', order.addressDesc],
  ['销售单号:', number],
  ['发起方:', '代理发起', { when: isByAgent(order), colour: palette.alert }],
  ['入库仓库:', order.outWarehouseList],
  ['所属门店:', order.storeName, { when: retail && order.storeName }],
  ['单据日期:', date],
];

/** The dealer's own warehouses; nothing where it has none, and nobody can be asked to choose. */
export async function ownWarehouses(orgId?: Id): Promise<Option[] | undefined> {
  const asked = orgId === undefined ? { _loading: true } : { orgId };
  const as = orgId === undefined ? undefined : 'dealer';
  const answer = dms('getWarehouseList', { ...asked, warehouseType: '70' }, { as });
  const warehouses = await options(answer, { from: 'data', key: 'cId' });
  return warehouses.length ? warehouses : undefined;
}
