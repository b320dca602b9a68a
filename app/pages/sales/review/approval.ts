import type { SalesOrderLine } from '../../../api/records/sales';
import type { StockLine } from '../../../ComponentLibrary';
import { sum } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';

/** A line of a distributor's order, and the stock that shall serve it. */
export interface Served extends Pick<StockLine, 'portions'> {
  of: Pick<SalesOrderLine, 'model' | 'backnowledgedQty'>;
}

const sentOf = ({ portions }: Served) => sum(portions, ({ quantity }) => quantity);

/** What is wrong with the stock of a line; nothing when it can be sent. */
function faultOf(line: Served): string | undefined {
  const { of, portions } = line;
  for (const { stock, quantity } of portions) {
    if (quantity > (Number(stock?.bigQty) || 0)) return '出库数量不能大于可用数量';
    if (!stock?.wmrWarehouse) return '仓库不能为空';
    if (!stock.invStatusId) return '库存状态不能为空';
  }
  if (sentOf(line) > Number(of.backnowledgedQty)) return '明细中出库数量不可超过下单数量';
  const owned = portions.filter(({ stock }) => isOne(stock?.isChooseOwnerNumber));
  return owned.length && owned.length < portions.length
    ? '请选择指定货主库存或者不选择指定货主，勿混合选择'
    : undefined;
}

/** Why an order can't be approved like this. A line without stock isn't served at all. */
export const approvalFault = (lines: Served[]): string | undefined =>
  lines.map(faultOf).find(Boolean) ?? (lines.some(sentOf) ? undefined : '合计出库数要大于0');

/** What the agent is asked before approving. Pieces that aren't sent now are cancelled. */
export function questionOf(lines: Served[]): string {
  const short = lines
    .filter(line => sentOf(line) < Number(line.of.backnowledgedQty))
    .map(({ of }) => of.model);
  return short.length
    ? `您当前选择的${short.join('、')}出库数量小于分销商下单数量,未满足的部分将作废,是否确认审核通过`
    : '确认是否同意？';
}
