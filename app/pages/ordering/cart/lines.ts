import { isFromAgent, isUnpriced } from '../../../business/goods/pricesAndStock';
import { number } from '../../../ComponentLibrary';
import type { CartRow, CartSection, Offer } from './records';

export const hasPrice = ({ prices }: CartRow) => !!prices && !isUnpriced(prices.standardPrice);

/** On sale, and at a price. */
export const canOrder = (line: CartRow) => line.isSell !== 'N' && hasPrice(line);

/** What one costs the dealer; nothing where no price is kept. */
export function cartPrice(line: CartRow): number | undefined {
  const { prices, policy } = line;
  const offered = isFromAgent(line)
    ? [prices?.standardPrice]
    : [policy?.policyPrice, prices?.retailPrice];
  if (offered.some(isUnpriced)) return undefined;
  return number(offered.find(price => price !== undefined)) || undefined;
}

/** The discount that every dealer has, or the one of the chosen policy. */
export const cartDiscount = ({ fixedDiscount, prices }: CartRow) =>
  fixedDiscount ? fixedDiscount.toFixed(2) : `${prices?.fixedDiscount ?? '0.0'}`;

/** What the lines come to. Distributors alone pay the agent's price for all that they buy. */
export function cartTotals(lines: CartRow[], buysFromMaker: boolean) {
  const totals = { amount: 0, quantity: 0, volume: 0 };
  for (const line of lines) {
    const { quantity, prices, loadVolume } = line;
    totals.volume += quantity * number(loadVolume);
    if (!(Number(prices?.retailPrice) > 0)) continue;
    const price = buysFromMaker ? cartPrice(line) : prices?.standardPrice;
    totals.amount += quantity * number(price);
    totals.quantity += quantity;
  }
  return totals;
}

/** The groups with what the suppliers say of their lines; what was chosen for them meanwhile stays. */
export const withOffers = (
  groups: CartSection[],
  offers: Map<CartRow['id'], Offer>,
): CartSection[] =>
  groups.map(group => ({
    ...group,
    lines: group.lines.map(line => ({ ...line, ...offers.get(line.id), isOffered: true })),
  }));

/** The groups with one line changed. */
export const withLine = (
  groups: CartSection[],
  id: CartRow['id'],
  change: (line: CartRow) => CartRow,
): CartSection[] =>
  groups.map(group =>
    group.lines.some(line => line.id === id)
      ? { ...group, lines: group.lines.map(line => (line.id === id ? change(line) : line)) }
      : group,
  );
