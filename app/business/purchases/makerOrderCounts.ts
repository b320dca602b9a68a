import type { MakerOrder, MakerOrderDetail, MakerOrderLine } from '../../api/records/orders';
import { toNumber } from '../../components/screen/figures';

type Count = [label: string, number: number];

const underReview = ['PLANPRODUCT', 'BRANCHCHECK', 'HEADCHECK'];

/** Back ends omit counts of 0, or send them as texts. */
function numbersOf(line: MakerOrderLine) {
  return {
    ordered: toNumber(line.qty),
    reviewed: toNumber(line.haveCheckQty),
    approved: toNumber(line.erpQty),
    inWarehouse: toNumber(line.sapErpQty),
    withheld: toNumber(line.shQty),
    toShip: toNumber(line.waitSendQty),
    shipped: toNumber(line.outboundQty ?? line.outBoundQty),
    signed: toNumber(line.signQty),
    refused: toNumber(line.rejectQuantity) + toNumber(line.lostQuantity),
    cancelled: toNumber(line.cancelQty),
    expired: toNumber(line.timeoutQty),
  };
}

type Numbers = ReturnType<typeof numbersOf>;

interface Stage {
  reviewing: boolean;
  toPlan: boolean;
  rejected: boolean;
}

/** Routine orders are planned weeks ahead: the maker reviews, plans and ships them step by step. */
const routineCounts = (line: Numbers, { reviewing, toPlan, rejected }: Stage): Count[] => [
  ['待评审', reviewing ? line.ordered : 0],
  ['已评审', line.reviewed],
  ['待排发货计划', toPlan ? line.ordered - line.inWarehouse + line.withheld : 0],
  ['待发货', line.toShip],
  ['已发货', line.shipped === line.signed ? 0 : line.shipped],
  ['已签收', line.signed],
  ['已驳回', rejected ? line.ordered : 0],
  ['已取消', line.cancelled],
  ['已过期', line.expired],
];

const otherCounts = (line: Numbers): Count[] => [
  ['待审核', line.ordered - line.approved - line.cancelled - line.expired],
  ['待发货', line.toShip],
  ['已发货', line.shipped === line.signed ? 0 : line.shipped],
  ['已签收', line.signed],
  ['已拒收', line.refused],
  ['已取消', line.cancelled],
  ['已过期', line.expired],
];

const combinationCounts = (line: Numbers): Count[] => [
  ['已过期', line.expired],
  ['已取消', line.cancelled],
  ['已签收', line.signed],
  ['已发货', line.shipped],
  ['待审核', line.ordered - line.inWarehouse - line.cancelled - line.expired],
];

const isRoutine = (type: string) => type === '常规订单';
const isPositive = ([, number]: Count) => number > 0;

/**
 * How many pieces of a line are in which state, for lists of orders. The states depend on the type
 * of order.
 */
export function makerLineCounts(
  line: MakerOrderLine,
  order: Pick<MakerOrder, 'orderTypeName' | 'orderStatusCode' | 'productGroupFlag'>,
): Count[] {
  const numbers = numbersOf(line);
  const { orderStatusCode: status, productGroupFlag, orderTypeName } = order;
  if (productGroupFlag === 'Y') return combinationCounts(numbers).filter(isPositive);
  const counts = isRoutine(orderTypeName)
    ? routineCounts(numbers, {
        reviewing: underReview.includes(status),
        toPlan: status === 'UNCHKED',
        rejected: status === 'REJECT',
      })
    : otherCounts(numbers);
  return counts.filter(isPositive);
}

/** The same for the order's own page, which knows the status of each line. */
export function makerDetailCounts(
  line: MakerOrderLine,
  { orderType, orderStatusCode }: MakerOrderDetail['orderHeader'],
): Count[] {
  const numbers = numbersOf(line);
  const counts = isRoutine(orderType)
    ? routineCounts(numbers, {
        reviewing: underReview.includes(orderStatusCode),
        toPlan: true,
        rejected: line.orderStatusCode === 'REJECT',
      })
    : otherCounts(numbers);
  return counts.filter(isPositive);
}
