import type { SalesOrderLine } from '../../../api/records/sales';
import type { StockLine } from '../../../ComponentLibrary';
import { sum } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';

/** A line of a distributor's order, and the stock that is taken for it. */
export interface ApprovalLine extends Pick<StockLine, 'portions'> {
  item: Pick<SalesOrderLine, 'model' | 'backnowledgedQty'>;
}

const sentQuantity = ({ portions }: ApprovalLine) => sum(portions, ({ quantity }) => quantity);

/** Returns a message if something is wrong with the stock of a line. */
function lineFault(line: ApprovalLine): string | undefined {
  const { item, portions } = line;
  for (const { stock, quantity } of portions) {
    if (quantity > (Number(stock?.bigQty) || 0)) return '出库数量不能大于可用数量';
    if (!stock?.wmrWarehouse) return '仓库不能为空';
    if (!stock.invStatusId) return '库存状态不能为空';
  }
  if (sentQuantity(line) > Number(item.backnowledgedQty)) return '明细中出库数量不可超过下单数量';
  const withOwner = portions.filter(({ stock }) => isOne(stock?.isChooseOwnerNumber));
  return withOwner.length && withOwner.length < portions.length
    ? '请选择指定货主库存或者不选择指定货主，勿混合选择'
    : undefined;
}

/** Returns a message if an order can't be approved. Lines without stock are allowed; they aren't sent. */
export const approvalFault = (lines: ApprovalLine[]): string | undefined =>
  lines.map(lineFault).find(Boolean) ??
  (lines.some(sentQuantity) ? undefined : '合计出库数要大于0');

/** The question before an approval. Pieces that aren't sent now are cancelled. */
export function approvalQuestion(lines: ApprovalLine[]): string {
  const incompleteModels = lines
    .filter(line => sentQuantity(line) < Number(line.item.backnowledgedQty))
    .map(({ item }) => item.model);
  return incompleteModels.length
    ? `您当前选择的${incompleteModels.join('、')}出库数量小于分销商下单数量,未满足的部分将作废,是否确认审核通过`
    : '确认是否同意？';
}
