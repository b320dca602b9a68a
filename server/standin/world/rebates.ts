import { time } from '../dates';
import type { World } from './';
import { balanceOf, book } from './money';
import type { Order } from './orders';
import type { Settlement } from './settlements';
import { toCents } from './trade';

export const amountOf = ({ rewards }: Pick<Settlement, 'rewards'>) =>
  toCents(rewards.reduce((sum, { reward }) => sum + reward, 0));

export const sumOf = (settlements: Settlement[]) =>
  toCents(settlements.reduce((sum, one) => sum + amountOf(one), 0));

/** Rebates that the dealer has agreed to, and not used yet. */
const unused = (world: World, customerId: number, purse: string) =>
  world.settlements.filter(
    one =>
      one.customerId === customerId &&
      purse.endsWith(`-${one.groupId}`) &&
      one.state === 'confirmed' &&
      !one.cashed,
  );

export const rebateIn = (world: World, customerId: number, purse: string) =>
  sumOf(unused(world, customerId, purse));

/** An order uses them up: from then on they are money in the dealer's account. */
export function cashRebates(
  world: World,
  customerId: number,
  { id, orgAndGroup: purse }: Pick<Order, 'id' | 'orgAndGroup'>,
) {
  for (const settlement of unused(world, customerId, purse)) {
    Object.assign(settlement, { cashed: time(world).slice(0, 10), cashedBy: id });
    book(world, {
      customerId,
      purse,
      amount: amountOf(settlement),
      businessTypeName: '返利抵扣',
      voucher: settlement.number,
    });
  }
}

/** When an order is cancelled, its rebates can be used again, unless that money was spent since. */
export function restoreRebates(
  world: World,
  { id, customerId = 0, orgAndGroup: purse }: Pick<Order, 'id' | 'customerId' | 'orgAndGroup'>,
) {
  for (const settlement of world.settlements.filter(({ cashedBy }) => cashedBy === id)) {
    const amount = amountOf(settlement);
    if (balanceOf(world, customerId, purse).free < amount) continue;
    Object.assign(settlement, { cashed: undefined, cashedBy: undefined });
    book(world, {
      customerId,
      purse,
      amount: -amount,
      businessTypeName: '返利退回',
      voucher: settlement.number,
    });
  }
}
