import { time } from '../dates';
import type { World } from './';
import { book } from './money';
import type { Order } from './orders';
import type { Settlement } from './settlements';
import { toCents } from './trade';

export const amountOf = ({ rewards }: Pick<Settlement, 'rewards'>) =>
  toCents(rewards.reduce((sum, { reward }) => sum + reward, 0));

export const sumOf = (settlements: Settlement[]) =>
  toCents(settlements.reduce((sum, one) => sum + amountOf(one), 0));

/** What a purse can still be set off against: agreed to, and not used yet. */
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

/** An order sets them off: they are money in its purse from then on, and no rebates any more. */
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
