import type { World } from './';
import { movementsBetween, stockAt } from './figures';
import { isSameSpot, type Stock, withGatewayNames } from './stock';

/** The period from the beginning of one day to the end of another. */
export const periodOf = (first?: string, last?: string) => ({
  from: first || '0',
  to: last ? `${last} 24` : '9',
});

/** Every movement of a dealer's stock, the newest first. */
export const journalOf = (world: World, customerId: number) =>
  world.movements
    .filter(movement => movement.customerId === customerId)
    .sort((a, b) => b.transactionTime.localeCompare(a.transactionTime))
    .map(movement => withGatewayNames(world, movement));

/** The stock lines in a period: opening stock, received and sent pieces, and closing stock. */
export const stockTotals = (
  world: World,
  customerId: number,
  period: ReturnType<typeof periodOf>,
  isCounted: (line: Stock) => boolean,
) => {
  const movements = movementsBetween(world, customerId, period);
  return world.stock
    .filter(line => line.customerId === customerId && isCounted(line))
    .map(line => {
      const quantities = movements
        .filter(movement => isSameSpot(movement, line))
        .map(({ btransQty }) => btransQty);
      const sum = (isIncluded: (count: number) => boolean) =>
        quantities.filter(isIncluded).reduce((total, count) => total + count, 0);
      const opening = stockAt(world, customerId, period.from, spot => isSameSpot(spot, line));
      const [incoming, outgoing] = [sum(count => count > 0), -sum(count => count < 0)];
      return {
        ...withGatewayNames(world, line),
        opening,
        incoming,
        outgoing,
        closing: opening + incoming - outgoing,
      };
    })
    .filter(({ opening, incoming, outgoing }) => opening || incoming || outgoing);
};
