import dayjs from 'dayjs';
import type { ActivityLine, ClaimedPieces, Participation } from '../../../api/records/activities';
import { activityKind } from '../../../business/order/activity';
import { sortByGroup } from '../../../business/order/combination';
import { roundToCents, sum, toNumber } from '../../../ComponentLibrary';

const isOver = (moment: string | undefined, now: dayjs.Dayjs) => !dayjs(moment ?? now).isAfter(now);

/** The state of a claim, which determines its actions. Snap-ups are ordered at once, so they have none. */
export function claimState(record: Participation, now = dayjs()) {
  const { actPro, transFlag, status, statusName, purchasePaymentTimeLimitStr } = record;
  const isSubscription = actPro.activityType !== '抢购';
  const flag = Number(transFlag);
  const expired = isSubscription && isOver(actPro.transferExpireDateDesc, now);
  const isOpen = isSubscription && !expired && Number(status) !== 1 && [0, 3, 11].includes(flag);
  const isUnpaid = statusName === '待付款';
  const isLate = isUnpaid && isOver(purchasePaymentTimeLimitStr, now);
  return {
    expired: expired && flag !== 1 && flag !== 11,
    payable: isOpen && isUnpaid && !isLate,
    orderable: isOpen && !isUnpaid,
    /** The deposit wasn't paid in time, so the products must be claimed again. */
    late: isLate,
    due: isUnpaid && !isLate ? purchasePaymentTimeLimitStr : undefined,
  };
}

const kindOf = ({ discountTypeName }: Participation) => activityKind({ discountTypeName });

/** The products of a claim. Without a list of them, the claim itself describes its only product. */
export const partsOf = (record: Participation): ClaimedPieces[] =>
  record.slaveList?.length ? record.slaveList : [record];

/** Like `partsOf`, but separate products are always described by the claim itself. */
export const claimedPieces = (record: Participation): ClaimedPieces[] =>
  kindOf(record) === 'plain' ? [record] : partsOf(record);

/** The claimed products as lines of the activity, with their quantities. */
export function claimedLines(
  record: Participation,
  pieces = claimedPieces(record),
): ActivityLine[] {
  const lines = pieces.map(({ actPro, buyNum, ...line }) => ({
    ...actPro,
    ...line,
    buyQty: buyNum,
    productCode: actPro.productCode ?? line.productInfoZzprdmodel,
    rebateMoney: actPro.rebateMoney ?? line.rebateMoney,
    color: actPro.color,
  })) as ActivityLine[];
  return kindOf(record) === 'combination' ? sortByGroup(lines) : lines;
}

const total = (lines: ClaimedPieces[], field: 'buyNum' | 'transNum') =>
  sum(lines, line => line[field]);

/** Number of pieces that can still be ordered. */
export function piecesLeft(record: Participation) {
  const lines = claimedPieces(record);
  return total(lines, 'buyNum') - total(lines, 'transNum');
}

/**
 * The claimed and the ordered quantity: in sets for packages, otherwise in pieces. For agents,
 * combinations are counted in sets, too.
 */
export function claimCounts(record: Participation, asAgent?: boolean): [number, number] {
  const kind = kindOf(record);
  const lines = kind === 'combination' ? sortByGroup(claimedPieces(record)) : claimedPieces(record);
  if (kind === 'plain') return [toNumber(record.buyNum), toNumber(record.transNum)];
  if (kind === 'combination' && !asAgent) return [total(lines, 'buyNum'), total(lines, 'transNum')];
  const [first] = lines;
  const firstGroup = lines.filter(({ productGroup }) => productGroup === first?.productGroup);
  const countedLines = kind === 'combination' ? firstGroup : [first ?? record];
  const piecesPerSet = Number(first?.packageNum ?? record.packageNum) || 1;
  return [
    roundToCents(total(countedLines, 'buyNum') / piecesPerSet),
    roundToCents(total(countedLines, 'transNum') / piecesPerSet),
  ];
}
