import { dms, type Option, options } from '../../api';
import type { Id } from '../../api/records/common';
import type { ReturnableLine, ReturnableOrder } from '../../api/records/returns';
import {
  type Fact,
  mustExist,
  type OrderedGoods,
  palette,
  type StockLine,
  toNumber,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

export interface MovedLine extends StockLine {
  item: ReturnableLine;
  /** The line's index in the document, which may contain a product several times, at different prices. */
  index: number;
}

/** The values of a form that returns goods. */
export interface ReturnEntry {
  order: ReturnableOrder;
  message: string;
  lines: MovedLine[];
}

export const isByAgent = ({ documentType }: ReturnableOrder) => documentType === 'normal';

interface ReturnLineFacts extends Omit<StockLine, 'goods' | 'remaining'> {
  remaining: unknown;
  counts: OrderedGoods['counts'];
  notes?: OrderedGoods['notes'];
  price?: unknown;
}

/** A line of such a form. `remaining` is the number of pieces that can still be returned. */
export const returnLine = (
  item: ReturnableLine,
  { counts, notes, price, ...line }: ReturnLineFacts,
): Omit<MovedLine, 'index'> => ({
  ...line,
  item,
  remaining: Math.max(0, toNumber(line.remaining)),
  goods: {
    picture: HostConfig.productPicture(item.productCode),
    name: item.model,
    counts,
    notes,
    price,
    showsZeros: true,
  },
});

export function readReturnEntry(
  loadedOrder: ReturnableOrder | undefined,
  linesField: 'itemList' | 'returnOrderItemList',
  toLine: (line: ReturnableLine, order: ReturnableOrder) => Omit<MovedLine, 'index'>,
): ReturnEntry {
  const order = mustExist(loadedOrder);
  const lines = (order[linesField] ?? []).map((line, index) => ({ ...toLine(line, order), index }));
  return { order, message: '', lines };
}

/** The details of a sale, in the forms of agents. */
export const saleFacts = (
  order: ReturnableOrder,
  { number, date, isRetail }: { number?: string; date?: string; isRetail: boolean },
): Fact[] => [
  ['地址：', order.addressDesc],
  ['销售单号:', number],
  ['发起方:', '代理发起', { when: isByAgent(order), colour: palette.alert }],
  ['入库仓库:', order.outWarehouseList],
  ['所属门店:', order.storeName, { when: isRetail && order.storeName }],
  ['单据日期:', date],
];

/** The dealer's own warehouses; undefined if it has none, and so nothing to choose from. */
export async function loadOwnWarehouses(orgId?: Id): Promise<Option[] | undefined> {
  const fields = orgId === undefined ? { _loading: true } : { orgId };
  const as = orgId === undefined ? undefined : 'dealer';
  const answer = dms('getWarehouseList', { ...fields, warehouseType: '70' }, { as });
  const warehouses = await options(answer, { from: 'data', key: 'cId' });
  return warehouses.length ? warehouses : undefined;
}
