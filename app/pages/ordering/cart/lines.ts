import { isFromAgent, isUnpriced } from '../../../business/goods/pricesAndStock';
import { toNumber } from '../../../ComponentLibrary';
import type { CartRow, CartSection, Offer } from './records';

export const hasPrice = ({ prices }: CartRow) => !!prices && !isUnpriced(prices.standardPrice);

export const canOrder = (line: CartRow) => line.isSell !== 'N' && hasPrice(line);

/** The dealer's price for one piece; undefined if there is none. */
export function cartPrice(line: CartRow): number | undefined {
  const { prices, policy } = line;
  const candidates = isFromAgent(line)
    ? [prices?.standardPrice]
    : [policy?.policyPrice, prices?.retailPrice];
  if (candidates.some(isUnpriced)) return undefined;
  return toNumber(candidates.find(price => price !== undefined)) || undefined;
}

/** The discount of the selected policy, or else the one that every dealer gets. */
export const cartDiscount = ({ fixedDiscount, prices }: CartRow) =>
  fixedDiscount ? fixedDiscount.toFixed(2) : `${prices?.fixedDiscount ?? '0.0'}`;

/** Totals of the lines. Dealers who don't buy from the maker pay the agent's price for all of them. */
export function cartTotals(lines: CartRow[], buysFromMaker: boolean) {
  const totals = { amount: 0, quantity: 0, volume: 0 };
  for (const line of lines) {
    const { quantity, prices, loadVolume } = line;
    totals.volume += quantity * toNumber(loadVolume);
    if (!(Number(prices?.retailPrice) > 0)) continue;
    const price = buysFromMaker ? cartPrice(line) : prices?.standardPrice;
    totals.amount += quantity * toNumber(price);
    totals.quantity += quantity;
  }
  return totals;
}

/** Adds the suppliers' data to the lines. What the user has selected in the meantime stays. */
export const withOffers = (
  groups: CartSection[],
  offers: Map<CartRow['id'], Offer>,
): CartSection[] =>
  groups.map(group => ({
    ...group,
    lines: group.lines.map(line => ({ ...line, ...offers.get(line.id), isOffered: true })),
  }));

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
