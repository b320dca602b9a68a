/*
 * Works out monthly rebates on what dealers bought, and follows each one from the dealer's answer
 * to its use in a later order. Shipped purchases are grouped by product family, and each group
 * becomes a settlement dated one month later. When the world is set up, a year of settlements is
 * derived from the orders, and confirmed ones are used up where a suitable order and payment
 * exist. Afterwards only the dealer's answers change their state, and the monthly figures are
 * computed from the dates of confirmation and use.
 */
import dayjs from 'dayjs';
import { timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import { addTodo, markDone } from './messages';
import { purchasesOf } from './orders';
import { toCents } from './prices';
import { productOf } from './products';
import { reachedAt } from './progress';
import { sumOf } from './rebates';

/** The rebate for one line of an order. */
interface Reward {
  orderId: number;
  productId: number;
  quantity: number;
  /**
   * The amount for the pieces that weren't cancelled, from which `reward` is calculated.
   */
  paid: number;
  reward: number;
}

/** The rebate for a month's purchases of one product family, which the dealer accepts or disputes. */
export interface Settlement {
  number: string;
  customerId: number;
  groupId: number;
  /** The month after the purchases. */
  month: string;
  rewards: Reward[];
  state: 'pending' | 'contested' | 'confirmed';
  /**
   * The day of acceptance, as YYYY-MM-DD. It is unset while the settlement is pending or
   * contested.
   */
  confirmed?: string;
  /** The day on which it was used, and the id of the order for which it was used. */
  cashed?: string;
  cashedBy?: number;
  /**
   * Why the dealer disputes it, saved by `answerSettlements`.
   */
  reason?: string;
}

declare module './' {
  interface World {
    settlements: Settlement[];
  }
}

/** The share of each purchase that is paid back. */
const rebateRate = 0.02;

/** The rebates for a dealer's purchases of a month, by product family. */
export function rewardsOf(world: World, customerId: number, month: string) {
  const rewardsByGroup = new Map<number, Reward[]>();
  for (const order of purchasesOf(world, customerId)) {
    // Counts only orders without a selling dealer, in the month in which they were shipped, not
    // ordered. Orders that haven't been shipped have no date and are skipped.
    if (order.sellerId || !reachedAt(world, order, 'shipped')?.startsWith(month)) continue;
    for (const { productId, quantity: orderedQuantity, cancelled, price } of order.lines) {
      const quantity = orderedQuantity - cancelled;
      if (!quantity) continue;
      const paid = toCents(price * quantity);
      const { group } = productOf(world, productId);
      // For example, 3 pieces ordered at 1500 with 1 cancelled give a quantity of 2, 3000 paid and
      // a reward of 60.
      const line = {
        orderId: order.id,
        productId,
        quantity,
        paid,
        reward: toCents(paid * rebateRate),
      };
      rewardsByGroup.set(group.id, [...(rewardsByGroup.get(group.id) ?? []), line]);
    }
  }
  return [...rewardsByGroup].map(([groupId, rewards]) => ({ groupId, rewards }));
}

/**
 * Expects the month of the purchases, not that of the settlement: '2024-05' gives 'HT202405' plus
 * the family's code, and a name that starts with '5月', as `Number` drops the zero.
 */
export const policyOf = (world: World, groupId: number, purchaseMonth: string) => {
  const family = world.materialGroups.find(({ id }) => id === groupId);
  return {
    contractNumber: `HT${purchaseMonth.replace('-', '')}${family?.code}`,
    policyName: `${Number(purchaseMonth.slice(5))}月${family?.name}提货返利`,
    policyType: '提货奖励',
  };
};

/**
 * The day is added to make a full date for the calculation, which also crosses years: '2024-01'
 * gives '2023-12'.
 */
const monthBefore = (month: string) => dayjs(`${month}-01`).subtract(1, 'month').format('YYYY-MM');

export const policyBehind = (world: World, { groupId, month }: Settlement) =>
  policyOf(world, groupId, monthBefore(month));

/** The rebates of the past year. This month's ones are open, and one of last month's is disputed. */
function seedSettlements(world: World, customerId: number) {
  const now = dayjs(timeIn(world));
  return Array.from({ length: 12 }, (_, age) => now.subtract(age, 'month')).flatMap(
    (settlementDate, monthsAgo) => {
      const month = settlementDate.format('YYYY-MM');
      // A settlement of June covers what was shipped in May. A month without such purchases gives
      // no settlements.
      return rewardsOf(world, customerId, monthBefore(month)).map((rebate, index): Settlement => {
        // Age 0 is the current month. Of the month before, only the first product family is
        // contested.
        const state = !monthsAgo
          ? 'pending'
          : monthsAgo === 1 && !index
            ? 'contested'
            : 'confirmed';
        const isConfirmed = state === 'confirmed';
        return {
          ...rebate,
          customerId,
          month,
          state,
          number: `JS${settlementDate.format('YYYYMM')}${customerId}${rebate.groupId}`,
          confirmed: isConfirmed ? settlementDate.date(5).format('YYYY-MM-DD') : undefined,
        };
      });
    },
  );
}

/** Uses a rebate for an order of the same product family, three months later. */
function useRebate(world: World, settlement: Settlement) {
  const { customerId, groupId, number: voucher, confirmed } = settlement;
  // A rebate confirmed on 2024-01-05 gives '2024-04'. Compared as text, a date within April sorts
  // after that, so orders from the first of the month count.
  const since = dayjs(confirmed).add(3, 'month').format('YYYY-MM');
  // Takes the last match in the list. The hyphen in the suffix keeps family 1 from matching a
  // purse of family 11.
  const order = purchasesOf(world, customerId).findLast(
    purchase =>
      !purchase.sellerId &&
      purchase.orgAndGroup.endsWith(`-${groupId}`) &&
      purchase.created >= since,
  );
  const amount = sumOf([settlement]);
  // The payment must be in the order's purse, no later than the order, and larger than the rebate,
  // so that something is left of it.
  const payment = world.bookings.findLast(
    booking =>
      booking.customerId === customerId &&
      booking.purse === order?.orgAndGroup &&
      booking.businessTypeName === '资金认领' &&
      booking.orderDateStr <= order.created &&
      booking.amount > amount,
  );
  // Without a matching order and payment, the rebate stays confirmed but unused, and no booking
  // changes.
  if (!order || !payment) return;
  // Splits the payment without changing the total: 5000 with a rebate of 60 becomes 4940 and a
  // second booking of 60.
  payment.amount = toCents(payment.amount - amount);
  world.bookings.push({ ...payment, amount, businessTypeName: '返利抵扣', voucher });
  Object.assign(settlement, { cashed: order.created.slice(0, 10), cashedBy: order.id });
}

addToWorld('settlements', world =>
  world.customers.flatMap(({ id }) => {
    const settlements = seedSettlements(world, id);
    for (const settlement of settlements) if (settlement.confirmed) useRebate(world, settlement);
    const pending = settlements.filter(({ state }) => state === 'pending');
    // One message covers the pending settlements of all families. Their numbers are joined by
    // commas, and `answerSettlements` splits them again.
    if (pending.length)
      addTodo(world, id, {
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

/** Saves the dealer's answers. Each settlement can be answered once. */
export function answerSettlements(
  world: World,
  customerId: number,
  answers: { number: string; agreed: boolean; reason: string }[],
) {
  // Checks all answers before the loop below saves them, so one refused answer leaves every
  // settlement unchanged.
  const answeredSettlements = answers.map(answer => {
    const settlement = world.settlements.find(
      settlement => settlement.customerId === customerId && settlement.number === answer.number,
    );
    if (settlement?.state !== 'pending') return refuse(`结算单${answer.number}不存在或已处理`);
    if (!answer.agreed && !answer.reason) refuse('请填写申诉原因');
    return { settlement, ...answer };
  });
  for (const { settlement, agreed, reason } of answeredSettlements) {
    settlement.state = agreed ? 'confirmed' : 'contested';
    if (agreed) settlement.confirmed = timeIn(world).slice(0, 10);
    else settlement.reason = reason;
  }
  // A message is done only when each number in its list has been answered. A contested settlement
  // counts as answered too.
  const isDone = (numbers: string) =>
    numbers
      .split(',')
      .every(number =>
        world.settlements.some(
          settlement => settlement.number === number && settlement.state !== 'pending',
        ),
      );
  for (const { targetUrl, sourceId } of world.messages.todos)
    if (targetUrl === 'PolicyRebate' && isDone(sourceId)) markDone(world, targetUrl, sourceId);
}

/** The rebates that were accepted in a month, and those that were used. */
export function rebatesOf(world: World, customerId: number, month: string) {
  const settlements = world.settlements.filter(settlement => settlement.customerId === customerId);
  // Dates are compared as text: '2024-04-30' is before '2024-05', but '2024-05-05' isn't. A
  // missing date becomes '9', which sorts after the years in use, so it never counts as earlier.
  const before = (date = '9') => date < month;
  const confirmedSettlements = settlements.filter(settlement =>
    settlement.confirmed?.startsWith(month),
  );
  const usedSettlements = settlements.filter(settlement => settlement.cashed?.startsWith(month));
  // The opening balance is what was confirmed before the month minus what was used before it. With
  // 100 confirmed and 40 used, it is 60. If 30 are then confirmed and 50 used in the month, the
  // closing balance is 40.
  const rbInit = toCents(
    sumOf(settlements.filter(settlement => before(settlement.confirmed))) -
      sumOf(settlements.filter(settlement => before(settlement.cashed))),
  );
  const [rbDebit, rbCredit] = [sumOf(confirmedSettlements), sumOf(usedSettlements)];
  const rbBalance = toCents(rbInit + rbDebit - rbCredit);
  return {
    confirmed: confirmedSettlements,
    cashed: usedSettlements,
    figures: { rbInit, rbDebit, rbCredit, rbBalance },
  };
}
