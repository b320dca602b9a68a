import { time } from '../dates';
import { type Fields, refuse } from '../kit';
import { remember, type World } from './';
import { settle, tell } from './messages';
import { type Booking, book, feePurse } from './money';
// Loaded first: rebates that were set off replace a part of the payments.
import './settlements';
import { toCents } from './trade';

/** A part of a receipt that the dealer has claimed for a product family. */
interface Claim {
  amount: number;
  groupId: number;
  /** "N": for machines to sell; any other: for samples. */
  range: string;
  office: string;
  by: string;
  at: string;
}

/** A payment that has reached the maker, and that its dealer has to claim. */
export interface Receipt {
  id: number;
  billno: string;
  customerId: number;
  orgId: number;
  flow: 'account' | 'pos' | 'draftbill';
  amount: number;
  at: string;
  claims: Claim[];
  /** Booked by the maker, disputed or being changed: it can't be claimed any more. */
  closed?: '3' | '4' | '5';
}

declare module './' {
  interface World {
    receipts: Receipt[];
  }
}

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

const sellers = ['徐志远', '马晓东', '郭敏', '唐琳'];

/** The organisations that sell a family in an office's region. */
export const sellersOf = (office: unknown, group: unknown) =>
  sellers
    .filter((_, at) => (at + `${office}${group}`.length) % 2 === 0)
    .map((personName, at) => ({ personCode: `${office}${group}${at + 1}`, personName }));

export const claimedOf = ({ claims }: Receipt) =>
  toCents(claims.reduce((sum, { amount }) => sum + amount, 0));

export function stateOf(receipt: Receipt) {
  const claimed = claimedOf(receipt);
  return receipt.closed ?? (claimed >= receipt.amount ? '2' : claimed ? '1' : '0');
}

export const receiptOf = (world: World, customerId: number, id: unknown) =>
  world.receipts.find(one => one.customerId === customerId && `${one.id}` === `${id}`) ??
  refuse('收款通知单不存在');

/** The dealer claims a payment for its product families; then orders can be paid with it. */
export function claimReceipt(world: World, receipt: Receipt, entries: Fields[], by: string) {
  if (!['0', '1'].includes(stateOf(receipt))) refuse('该收款通知单不可认领');
  const claims = entries.map((entry): Claim => {
    const { ruvi_agency: office, ruvi_e_product: product, ruvi_debeitrange: range } = entry;
    const group = world.materialGroups.find(({ code }) => code === product);
    const isComplete = group && offices.some(({ orgCode }) => orgCode === office) && range;
    if (!isComplete || !entry.e_saleman) return refuse('认领明细不完整');
    const amount = Number(entry.e_receivableamt);
    return { amount, groupId: group.id, range, office, by, at: time(world) };
  });
  const claimed = claims.reduce((sum, { amount }) => sum + amount, claimedOf(receipt));
  if (!claims.length || claims.some(({ amount }) => !(amount > 0))) refuse('认领金额必须大于0');
  if (toCents(claimed) > receipt.amount) refuse('认领金额不能大于待认领金额');
  for (const { amount, groupId } of claims)
    book(world, {
      customerId: receipt.customerId,
      purse: `${receipt.orgId}-${groupId}`,
      amount,
      businessTypeName: '资金认领',
      voucher: receipt.billno,
    });
  receipt.claims.push(...claims);
  if (claimed >= receipt.amount) settle(world, 'claimNoticeForFunds', receipt.id);
}

const flows = ['account', 'pos', 'draftbill'] as const;

function receive(world: World, more: Omit<Receipt, 'id' | 'billno' | 'flow' | 'claims'>) {
  const id = world.nextId();
  const billno = `SKTZ${more.at.slice(0, 10).replaceAll('-', '')}${id}`;
  const receipt: Receipt = { id, billno, flow: flows[id % 3] ?? 'account', claims: [], ...more };
  world.receipts.unshift(receipt);
  return receipt;
}

/** Creates the claimed receipt behind a payment into an account. */
function claimedBefore(world: World, booking: Booking) {
  const [orgId = 0, groupId = 0] = booking.purse.split('-').map(Number);
  const { customerId, amount, orderDateStr: at } = booking;
  const receipt = receive(world, { customerId, orgId, amount, at, closed: '3' });
  booking.voucher = receipt.billno;
  receipt.claims = [{ amount, groupId, range: 'N', office: 'QD01', by: '财务', at }];
}

/** Recent payments, one in each status. */
function receiveLately(world: World, customerId: number) {
  const came = (hours: number, amount: number, closed?: Receipt['closed']) => {
    const at = time(world, -hours);
    return receive(world, { customerId, orgId: 1101, amount, at, closed });
  };
  came(200, 8_000, '5');
  came(150, 12_500.5, '4');
  const part = came(75, 50_000);
  const entry = { ruvi_agency: 'QD01', ruvi_debeitrange: 'N', e_saleman: '1' };
  const some = { ...entry, ruvi_e_product: 'BX', e_receivableamt: '20000' };
  world.ahead = -74;
  claimReceipt(world, part, [some], '财务');
  world.ahead = 0;
  for (const [hours, amount] of [
    [50, 36_800],
    [27, 100_000],
    [0, 20_000.25],
  ] as const) {
    const { id, billno } = came(hours, amount);
    tell(world, customerId, {
      group: '101003',
      title: '资金待认领',
      content: `您有一笔收款${billno}，金额${amount.toFixed(2)}元，请及时认领。`,
      date: time(world, -hours),
      targetUrl: 'claimNoticeForFunds',
      sourceId: `${id}`,
    });
  }
}

remember('receipts', world => {
  world.receipts = [];
  const dealers = new Set(world.orders.map(({ sellerId }) => sellerId));
  for (const booking of world.bookings)
    if (booking.businessTypeName === '资金认领' && dealers.has(booking.customerId))
      if (booking.purse !== feePurse) claimedBefore(world, booking);
  for (const { id, buysFrom } of world.customers)
    if (buysFrom.includes('maker')) receiveLately(world, id);
  return world.receipts.sort((a, b) => b.at.localeCompare(a.at));
});
