import { timeIn } from '../dates';
import type { World } from './';
import { balanceOf, bookMoney } from './money';
import type { Order } from './orders';
import { toCents } from './prices';
import type { Settlement } from './settlements';

export const amountOf = ({ rewards }: Pick<Settlement, 'rewards'>) =>
  toCents(rewards.reduce((sum, { reward }) => sum + reward, 0));

export const sumOf = (settlements: Settlement[]) =>
  toCents(settlements.reduce((sum, settlement) => sum + amountOf(settlement), 0));

/** Rebates that the dealer has accepted, but not used yet. */
const unusedRebates = (world: World, customerId: number, purse: string) =>
  world.settlements.filter(
    settlement =>
      settlement.customerId === customerId &&
      purse.endsWith(`-${settlement.groupId}`) &&
      settlement.state === 'confirmed' &&
      !settlement.cashed,
  );

export const unusedAmount = (world: World, customerId: number, purse: string) =>
  sumOf(unusedRebates(world, customerId, purse));

/** Uses the dealer's rebates for an order: books them as money in the dealer's account. */
export function cashRebates(
  world: World,
  customerId: number,
  { id, orgAndGroup: purse }: Pick<Order, 'id' | 'orgAndGroup'>,
) {
  for (const settlement of unusedRebates(world, customerId, purse)) {
    Object.assign(settlement, { cashed: timeIn(world).slice(0, 10), cashedBy: id });
    bookMoney(world, {
      customerId,
      purse,
      amount: amountOf(settlement),
      businessTypeName: '返利抵扣',
      voucher: settlement.number,
    });
  }
}

/** Makes the rebates of a cancelled order available again, unless the money was spent in the meantime. */
export function restoreRebates(
  world: World,
  { id, customerId = 0, orgAndGroup: purse }: Pick<Order, 'id' | 'customerId' | 'orgAndGroup'>,
) {
  for (const settlement of world.settlements.filter(({ cashedBy }) => cashedBy === id)) {
    const amount = amountOf(settlement);
    if (balanceOf(world, customerId, purse).free < amount) continue;
    Object.assign(settlement, { cashed: undefined, cashedBy: undefined });
    bookMoney(world, {
      customerId,
      purse,
      amount: -amount,
      businessTypeName: '返利退回',
      voucher: settlement.number,
    });
  }
}
