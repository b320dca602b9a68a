/*
 * Tracks the payments that dealers have to claim, and turns claims into money in their accounts.
 * An open receipt stores no status: it is derived from the sum of its claims, while a `closed`
 * code overrides that. A claim is checked as a whole, booked per product family and only then
 * added to the receipt. The initial receipts are built in two steps: first from bookings that
 * exist already, then as recent examples, one of which goes through the normal claiming.
 */
import { timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import { markDone, sendNotice } from './messages';
import { type Booking, bookMoney, feePurse } from './money';
// Loaded first, because the used rebates there replace a part of the payments.
import './settlements';
import { toCents } from './prices';

/** The part of a receipt that was claimed for one product family. */
interface Claim {
  amount: number;
  /**
   * The id of the material group, not its code, because it becomes the second half of the purse
   * that is booked.
   */
  groupId: number;
  /** "N": for machines to sell; any other: for samples. */
  range: string;
  office: string;
  by: string;
  at: string;
}

/** A payment that the maker has received, and that the dealer has to claim. */
export interface Receipt {
  id: number;
  /**
   * Also the voucher of the bookings for this receipt, which links an account entry to its
   * payment.
   */
  billno: string;
  customerId: number;
  orgId: number;
  flow: 'account' | 'pos' | 'draftbill';
  amount: number;
  at: string;
  claims: Claim[];
  /** Set if it can't be claimed any more; the codes are those of `receiptStates`. */
  closed?: '3' | '4' | '5';
}

declare module './' {
  interface World {
    receipts: Receipt[];
  }
}

/**
 * Codes 0 to 2 are derived from the claims by `stateOf`; 3 to 5 come from `closed`.
 */
export const receiptStates: Record<string, string> = {
  0: '待认领',
  1: '部分认领',
  2: '已认领',
  3: '已确认',
  4: '申诉中',
  5: '更变中',
};

export const offices = [
  { orgCode: 'QD01', name: '青岛办事处' },
  { orgCode: 'YT01', name: '烟台办事处' },
];

/**
 * An index stays if its sum with the length of office and group is even. QD01 and BX have 6
 * characters, so the first and third remain, numbered QD01BX1 and QD01BX2 after filtering.
 */
const sellers = ['徐志远', '马晓东', '郭敏', '唐琳'];

/** The salespeople for a product family in an office's region. */
export const sellersOf = (office: unknown, group: unknown) =>
  sellers
    .filter((_, index) => (index + `${office}${group}`.length) % 2 === 0)
    .map((personName, index) => ({ personCode: `${office}${group}${index + 1}`, personName }));

export const claimedOf = ({ claims }: Receipt) =>
  toCents(claims.reduce((sum, { amount }) => sum + amount, 0));

export function stateOf(receipt: Receipt) {
  const claimedAmount = claimedOf(receipt);
  // With 20,000 of 50,000 claimed this gives "1"; a `closed` code wins whatever the claims add up
  // to.
  return receipt.closed ?? (claimedAmount >= receipt.amount ? '2' : claimedAmount ? '1' : '0');
}

/**
 * Ids are compared as text, so numbers and strings both match. Another customer's receipt is
 * refused as if it didn't exist.
 */
export const receiptOf = (world: World, customerId: number, id: unknown) =>
  world.receipts.find(
    receipt => receipt.customerId === customerId && `${receipt.id}` === `${id}`,
  ) ?? refuse('收款通知单不存在');

/** Claims a payment for some product families, for whose orders it can then be used. */
export function claimReceipt(world: World, receipt: Receipt, entries: Fields[], by: string) {
  if (!['0', '1'].includes(stateOf(receipt))) refuse('该收款通知单不可认领');
  const claims = entries.map((entry): Claim => {
    const { ruvi_agency: office, ruvi_e_product: product, ruvi_debeitrange: range } = entry;
    const group = world.materialGroups.find(({ code }) => code === product);
    const isComplete = group && offices.some(({ orgCode }) => orgCode === office) && range;
    if (!isComplete || !entry.e_saleman) return refuse('认领明细不完整');
    const amount = Number(entry.e_receivableamt);
    return { amount, groupId: group.id, range, office, by, at: timeIn(world) };
  });
  // Starts from the earlier claims: if 20,000 of 50,000 are claimed, the new entries may add
  // 30,000 at most.
  const claimedAmount = claims.reduce((sum, { amount }) => sum + amount, claimedOf(receipt));
  // The negated test also refuses NaN, which a missing amount becomes; the comparison with the
  // receipt's amount would let it pass.
  if (!claims.length || claims.some(({ amount }) => !(amount > 0))) refuse('认领金额必须大于0');
  if (toCents(claimedAmount) > receipt.amount) refuse('认领金额不能大于待认领金额');
  // Money is booked only after all entries have passed, so a refused claim leaves no partial
  // bookings.
  for (const { amount, groupId } of claims)
    bookMoney(world, {
      customerId: receipt.customerId,
      purse: `${receipt.orgId}-${groupId}`,
      amount,
      businessTypeName: '资金认领',
      voucher: receipt.billno,
    });
  receipt.claims.push(...claims);
  if (claimedAmount >= receipt.amount) markDone(world, 'claimNoticeForFunds', receipt.id);
}

const flows = ['account', 'pos', 'draftbill'] as const;

function addReceipt(world: World, fields: Omit<Receipt, 'id' | 'billno' | 'flow' | 'claims'>) {
  const id = world.nextId();
  const billno = `SKTZ${fields.at.slice(0, 10).replaceAll('-', '')}${id}`;
  // The id picks the kind of payment in turn: 7 % 3 is 1, which gives "pos".
  const receipt: Receipt = { id, billno, flow: flows[id % 3] ?? 'account', claims: [], ...fields };
  world.receipts.unshift(receipt);
  return receipt;
}

/** Creates the claimed receipt behind a payment into an account. */
function addClaimedReceipt(world: World, booking: Booking) {
  const [orgId = 0, groupId = 0] = booking.purse.split('-').map(Number);
  const { customerId, amount, orderDateStr: time } = booking;
  const receipt = addReceipt(world, { customerId, orgId, amount, at: time, closed: '3' });
  booking.voucher = receipt.billno;
  // Written directly instead of with `claimReceipt`, which would book the money a second time.
  receipt.claims = [{ amount, groupId, range: 'N', office: 'QD01', by: '财务', at: time }];
}

/** Recent payments, one in each status. */
function seedRecentReceipts(world: World, customerId: number) {
  const addHoursAgo = (hours: number, amount: number, closed?: Receipt['closed']) => {
    const time = timeIn(world, -hours);
    return addReceipt(world, { customerId, orgId: 1101, amount, at: time, closed });
  };
  addHoursAgo(200, 8_000, '5');
  addHoursAgo(150, 12_500.5, '4');
  const partlyClaimed = addHoursAgo(75, 50_000);
  const entry = { ruvi_agency: 'QD01', ruvi_debeitrange: 'N', e_saleman: '1' };
  const claimEntry = { ...entry, ruvi_e_product: 'BX', e_receivableamt: '20000' };
  // Claims are stamped with the world's time, so the clock is set back to date this one an hour
  // after its payment. It must return to 0 before the next receipts are dated.
  world.ahead = -74;
  claimReceipt(world, partlyClaimed, [claimEntry], '财务');
  world.ahead = 0;
  for (const [hours, amount] of [
    [50, 36_800],
    [27, 100_000],
    [0, 20_000.25],
  ] as const) {
    const { id, billno } = addHoursAgo(hours, amount);
    // Target and id are the ones that `claimReceipt` passes to `markDone` once the payment is
    // fully claimed.
    sendNotice(world, customerId, {
      group: '101003',
      title: '资金待认领',
      content: `您有一笔收款${billno}，金额${amount.toFixed(2)}元，请及时认领。`,
      date: timeIn(world, -hours),
      targetUrl: 'claimNoticeForFunds',
      sourceId: `${id}`,
    });
  }
}

addToWorld('receipts', world => {
  world.receipts = [];
  const dealers = new Set(world.orders.map(({ sellerId }) => sellerId));
  // Must run before the recent receipts are seeded: their claim makes a booking of the same type,
  // which would get a second receipt here.
  for (const booking of world.bookings)
    if (booking.businessTypeName === '资金认领' && dealers.has(booking.customerId))
      if (booking.purse !== feePurse) addClaimedReceipt(world, booking);
  for (const { id, buysFrom } of world.customers)
    if (buysFrom.includes('maker')) seedRecentReceipts(world, id);
  return world.receipts.sort((a, b) => b.at.localeCompare(a.at));
});
