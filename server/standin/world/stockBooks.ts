import type { World } from './';
import { movedBetween, stockAt } from './figures';
import { isAt, named, type Stock } from './stock';

/** From the beginning of one day to the end of another. */
export const daysOf = (first?: string, last?: string) => ({
  from: first || '0',
  to: last ? `${last} 24` : '9',
});

/** Every movement of a dealer's stock, the newest first. */
export const journalOf = (world: World, customerId: number) =>
  world.movements
    .filter(movement => movement.customerId === customerId)
    .sort((one, other) => other.transactionTime.localeCompare(one.transactionTime))
    .map(movement => named(world, movement));

/** Each stock line in a period: the stock at the beginning, what came and left, and the final stock. */
export const booksOf = (
  world: World,
  customerId: number,
  period: ReturnType<typeof daysOf>,
  counts: (line: Stock) => boolean,
) => {
  const moved = movedBetween(world, customerId, period);
  return world.stock
    .filter(line => line.customerId === customerId && counts(line))
    .map(line => {
      const counted = moved.filter(one => isAt(one, line)).map(({ btransQty }) => btransQty);
      const sum = (fits: (count: number) => boolean) =>
        counted.filter(fits).reduce((total, count) => total + count, 0);
      const opening = stockAt(world, customerId, period.from, place => isAt(place, line));
      const [came, left] = [sum(count => count > 0), -sum(count => count < 0)];
      return { ...named(world, line), opening, came, left, closing: opening + came - left };
    })
    .filter(({ opening, came, left }) => opening || came || left);
};
