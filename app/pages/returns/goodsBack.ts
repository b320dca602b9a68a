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
  of: ReturnableLine;
}

/** What a form about goods that go back holds. */
export interface ReturnEntry {
  order: ReturnableOrder;
  message: string;
  lines: MovedLine[];
}

export const isByAgent = ({ documentType }: ReturnableOrder) => documentType === 'normal';

interface ReturnLineFacts extends Omit<StockLine, 'goods' | 'rest'> {
  rest: unknown;
  counts: OrderedGoods['counts'];
  notes?: OrderedGoods['notes'];
  price?: unknown;
}

/** A line of such a form: what it shows, and how many pieces can go back. */
export const returnLine = (
  of: ReturnableLine,
  { counts, notes, price, ...line }: ReturnLineFacts,
): MovedLine => ({
  ...line,
  of,
  rest: Math.max(0, toNumber(line.rest)),
  goods: {
    picture: HostConfig.productPicture(of.productCode),
    name: of.model,
    counts,
    notes,
    price,
    showsZeros: true,
  },
});

export function backOf(
  given: ReturnableOrder | undefined,
  from: 'itemList' | 'returnOrderItemList',
  draw: (line: ReturnableLine, order: ReturnableOrder) => MovedLine,
): ReturnEntry {
  const order = mustExist(given);
  const lines = (order[from] ?? []).map(line => draw(line, order));
  return { order, message: '', lines };
}

/** What the forms of an agent say of a sale. */
export const saleFacts = (
  order: ReturnableOrder,
  { number, date, retail }: { number?: string; date?: string; retail: boolean },
): Fact[] => [
  ['地址：', order.addressDesc],
  ['销售单号:', number],
  ['发起方:', '代理发起', { when: isByAgent(order), colour: palette.alert }],
  ['入库仓库:', order.outWarehouseList],
  ['所属门店:', order.storeName, { when: retail && order.storeName }],
  ['单据日期:', date],
];

/** The dealer's own warehouses; undefined if it has none, and so nothing to choose from. */
export async function ownWarehouses(orgId?: Id): Promise<Option[] | undefined> {
  const asked = orgId === undefined ? { _loading: true } : { orgId };
  const as = orgId === undefined ? undefined : 'dealer';
  const answer = dms('getWarehouseList', { ...asked, warehouseType: '70' }, { as });
  const warehouses = await options(answer, { from: 'data', key: 'cId' });
  return warehouses.length ? warehouses : undefined;
}
