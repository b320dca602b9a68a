import dayjs from 'dayjs';
import { time } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import { assign, settle } from './messages';
import { purchasesOf } from './orders';
import { productOf } from './products';
import { reached } from './progress';
import { sumOf } from './rebates';
import { toCents } from './trade';

/** The rebate for one line of an order. */
interface Reward {
  orderId: number;
  productId: number;
  quantity: number;
  paid: number;
  reward: number;
}

/** The rebate for a month's purchases of one product family. The dealer accepts or disputes it. */
export interface Settlement {
  number: string;
  customerId: number;
  groupId: number;
  /** The month after the one in which the goods were bought. */
  month: string;
  rewards: Reward[];
  state: 'pending' | 'contested' | 'confirmed';
  confirmed?: string;
  /** When it was set off, and against which purchase. */
  cashed?: string;
  cashedBy?: number;
  reason?: string;
}

declare module './' {
  interface World {
    settlements: Settlement[];
  }
}

/** The share of every purchase that is paid back. */
const share = 0.02;

/** The rebates for a dealer's purchases of a month, by product family. */
export function rewardsOf(world: World, customerId: number, month: string) {
  const earned = new Map<number, Reward[]>();
  for (const order of purchasesOf(world, customerId)) {
    if (order.sellerId || !reached(world, order, 'shipped')?.startsWith(month)) continue;
    for (const { productId, quantity: ordered, cancelled, price } of order.lines) {
      const quantity = ordered - cancelled;
      if (!quantity) continue;
      const paid = toCents(price * quantity);
      const { group } = productOf(world, productId);
      const line = { orderId: order.id, productId, quantity, paid, reward: toCents(paid * share) };
      earned.set(group.id, [...(earned.get(group.id) ?? []), line]);
    }
  }
  return [...earned].map(([groupId, rewards]) => ({ groupId, rewards }));
}

export const policyOf = (world: World, groupId: number, bought: string) => {
  const family = world.materialGroups.find(({ id }) => id === groupId);
  return {
    contractNumber: `HT${bought.replace('-', '')}${family?.code}`,
    policyName: `${Number(bought.slice(5))}月${family?.name}提货返利`,
    policyType: '提货奖励',
  };
};

const monthBefore = (month: string) => dayjs(`${month}-01`).subtract(1, 'month').format('YYYY-MM');

export const policyBehind = (world: World, { groupId, month }: Settlement) =>
  policyOf(world, groupId, monthBefore(month));

/** Rebates of the past year. This month's wait for an answer, and one of last month's is disputed. */
function seed(world: World, customerId: number) {
  const now = dayjs(time(world));
  return Array.from({ length: 12 }, (_, ago) => now.subtract(ago, 'month')).flatMap(
    (issued, ago) => {
      const month = issued.format('YYYY-MM');
      return rewardsOf(world, customerId, monthBefore(month)).map((earned, nth): Settlement => {
        const state = !ago ? 'pending' : ago === 1 && !nth ? 'contested' : 'confirmed';
        const agreed = state === 'confirmed';
        return {
          ...earned,
          customerId,
          month,
          state,
          number: `JS${issued.format('YYYYMM')}${customerId}${earned.groupId}`,
          confirmed: agreed ? issued.date(5).format('YYYY-MM-DD') : undefined,
        };
      });
    },
  );
}

/** Three months later the dealer uses the rebate to pay a part of another order of such goods. */
function setOff(world: World, settlement: Settlement) {
  const { customerId, groupId, number: voucher, confirmed } = settlement;
  const since = dayjs(confirmed).add(3, 'month').format('YYYY-MM');
  const order = purchasesOf(world, customerId).findLast(
    one => !one.sellerId && one.orgAndGroup.endsWith(`-${groupId}`) && one.created >= since,
  );
  const amount = sumOf([settlement]);
  const paid = world.bookings.findLast(
    one =>
      one.customerId === customerId &&
      one.purse === order?.orgAndGroup &&
      one.businessTypeName === '资金认领' &&
      one.orderDateStr <= order.created &&
      one.amount > amount,
  );
  if (!order || !paid) return;
  paid.amount = toCents(paid.amount - amount);
  world.bookings.push({ ...paid, amount, businessTypeName: '返利抵扣', voucher });
  Object.assign(settlement, { cashed: order.created.slice(0, 10), cashedBy: order.id });
}

remember('settlements', world =>
  world.customers.flatMap(({ id }) => {
    const settlements = seed(world, id);
    for (const one of settlements) if (one.confirmed) setOff(world, one);
    const pending = settlements.filter(({ state }) => state === 'pending');
    if (pending.length)
      assign(world, id, {
        group: '102003',
        targetUrl: 'PolicyRebate',
        title: '政策返利待确认',
        content: `${pending[0]?.month}的政策返利对账单已生成，请确认。`,
        sourceUrl: `${pending[0]?.month}`,
        sourceId: pending.map(({ number }) => number).join(','),
      });
    return settlements;
  }),
);

/** The dealer's answer; each settlement can be answered once. */
export function answerSettlements(
  world: World,
  customerId: number,
  answers: { number: string; agreed: boolean; reason: string }[],
) {
  const found = answers.map(answer => {
    const settlement = world.settlements.find(
      one => one.customerId === customerId && one.number === answer.number,
    );
    if (settlement?.state !== 'pending') return refuse(`结算单${answer.number}不存在或已处理`);
    if (!answer.agreed && !answer.reason) refuse('请填写申诉原因');
    return { settlement, ...answer };
  });
  for (const { settlement, agreed, reason } of found) {
    settlement.state = agreed ? 'confirmed' : 'contested';
    if (agreed) settlement.confirmed = time(world).slice(0, 10);
    else settlement.reason = reason;
  }
  const isDone = (numbers: string) =>
    numbers
      .split(',')
      .every(number =>
        world.settlements.some(one => one.number === number && one.state !== 'pending'),
      );
  for (const { targetUrl, sourceId } of world.messages.todos)
    if (targetUrl === 'PolicyRebate' && isDone(sourceId)) settle(world, targetUrl, sourceId);
}

/** The rebates that were accepted in a month, and those that were set off against purchases. */
export function rebatesOf(world: World, customerId: number, month: string) {
  const own = world.settlements.filter(one => one.customerId === customerId);
  const before = (date = '9') => date < month;
  const confirmed = own.filter(one => one.confirmed?.startsWith(month));
  const cashed = own.filter(one => one.cashed?.startsWith(month));
  const rbInit = toCents(
    sumOf(own.filter(one => before(one.confirmed))) - sumOf(own.filter(one => before(one.cashed))),
  );
  const [rbDebit, rbCredit] = [sumOf(confirmed), sumOf(cashed)];
  const rbBalance = toCents(rbInit + rbDebit - rbCredit);
  return { confirmed, cashed, figures: { rbInit, rbDebit, rbCredit, rbBalance } };
}
