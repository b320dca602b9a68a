import dayjs from 'dayjs';
import type { ActivityLine, ClaimedPieces, Participation } from '../../../api/records/activities';
import { activityKind } from '../../../business/order/activity';
import { sortByGroup } from '../../../business/order/combination';
import { cents, number, sum } from '../../../ComponentLibrary';

const isOver = (moment: string | undefined, now: dayjs.Dayjs) => !dayjs(moment ?? now).isAfter(now);

/** What can still be done with it. What was ordered at once is over with that. */
export function claimStanding(record: Participation, now = dayjs()) {
  const { actPro, transFlag, status, statusName, purchasePaymentTimeLimitStr } = record;
  const secured = actPro.activityType !== '抢购';
  const flag = Number(transFlag);
  const expired = secured && isOver(actPro.transferExpireDateDesc, now);
  const open = secured && !expired && Number(status) !== 1 && [0, 3, 11].includes(flag);
  const unpaid = statusName === '待付款';
  const late = unpaid && isOver(purchasePaymentTimeLimitStr, now);
  return {
    expired: expired && flag !== 1 && flag !== 11,
    payable: open && unpaid && !late,
    orderable: open && !unpaid,
    /** Its deposit can't be paid any more: it must be claimed anew. */
    late,
    due: unpaid && !late ? purchasePaymentTimeLimitStr : undefined,
  };
}

const kindIn = ({ discountTypeName }: Participation) => activityKind({ discountTypeName });

/** What an order is made of; a record without products is its own. */
export const partsOf = (record: Participation): ClaimedPieces[] =>
  record.slaveList?.length ? record.slaveList : [record];

/** Each product that was claimed. What is sold by itself stands in the record, whatever comes with it. */
export const claimsIn = (record: Participation): ClaimedPieces[] =>
  kindIn(record) === 'plain' ? [record] : partsOf(record);

/** Each product as the activity sells it, with how many were claimed. */
export function claimedLines(record: Participation, claims = claimsIn(record)): ActivityLine[] {
  const lines = claims.map(({ actPro, buyNum, ...line }) => ({
    ...actPro,
    ...line,
    buyQty: buyNum,
    productCode: actPro.productCode ?? line.productInfoZzprdmodel,
    rebateMoney: actPro.rebateMoney ?? line.rebateMoney,
    color: actPro.color,
  })) as ActivityLine[];
  return kindIn(record) === 'combination' ? sortByGroup(lines) : lines;
}

/** What can only be told of all its products. */
const total = (lines: ClaimedPieces[], of: 'buyNum' | 'transNum') => sum(lines, line => line[of]);

/** How many pieces can still be ordered. */
export function piecesLeft(record: Participation) {
  const lines = claimsIn(record);
  return total(lines, 'buyNum') - total(lines, 'transNum');
}

/**
 * How much was claimed, and how much of that was ordered: pieces, or sets of a package. Agents count
 * the combinations of their distributors by the set, too.
 */
export function claimCounts(record: Participation, asAgent?: boolean): [number, number] {
  const kind = kindIn(record);
  const slaveList = kind === 'combination' ? sortByGroup(claimsIn(record)) : claimsIn(record);
  if (kind === 'plain') return [number(record.buyNum), number(record.transNum)];
  if (kind === 'combination' && !asAgent)
    return [total(slaveList, 'buyNum'), total(slaveList, 'transNum')];
  const [first] = slaveList;
  const part = slaveList.filter(({ productGroup }) => productGroup === first?.productGroup);
  const counted = kind === 'combination' ? part : [first ?? record];
  const each = Number(first?.packageNum ?? record.packageNum) || 1;
  return [cents(total(counted, 'buyNum') / each), cents(total(counted, 'transNum') / each)];
}
