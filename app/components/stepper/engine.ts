import { narrowNumber } from '../../core/CommonUtils';
import { sum } from '../screen/figures';

export interface Range {
  min?: number;
  max?: number;
}

/** A line of the order being entered. */
interface OrderLine {
  data?: { model?: string | number };
  /** Its quantity. */
  xssl?: number | string;
}

/** The most that may be bought, counted over all lines of the order. */
export interface PurchaseLimits {
  /** The model of the line being changed. */
  model?: string | number;
  limitData?: OrderLine[];
  /** For one model; 0 for no limit. */
  limitSingleQuantity?: number | string;
  limitSingleQuantityMessage?: string;
  /** For the whole order; 0 for no limit. */
  limitTotal?: number | string;
  limitTotalMessage?: string;
}

export const clamp = (quantity: number, { min = -Infinity, max = Infinity }: Range) =>
  Math.max(Math.min(quantity, max), min);

/** The messages are looked up, and may not be there. */
const usual = '超出限购数量';

const piecesOf = (lines: OrderLine[]) => sum(lines, ({ xssl }) => xssl);

/** Why one line may not grow by `more`; nothing where it may. */
export function limitTest(more: number, limits: PurchaseLimits): string | undefined {
  const { model, limitData = [], limitSingleQuantity, limitTotal } = limits;
  if (!limitData.length || !model) return undefined;
  const same = limitData.filter(line => String(line.data?.model) === String(model));
  const breaks = (lines: OrderLine[], limit: number) => limit && piecesOf(lines) + more > limit;
  if (breaks(same, Number(limitSingleQuantity))) return limits.limitSingleQuantityMessage || usual;
  return breaks(limitData, Number(limitTotal)) ? limits.limitTotalMessage || usual : undefined;
}

interface Line extends Range, PurchaseLimits {
  value: number;
}

/** What a keystroke makes of the field: its text, and the quantity to report at once. */
export interface TypedQuantity {
  text?: string;
  quantity?: number;
  /** Why nothing changes. */
  refused?: string;
}

/**
 * The field keeps what is typed, an emptied one its emptiness, until it is left: what stands there
 * in place of it would become part of the next number.
 */
const kept = (text: string) => text.replace(/[^\d.０-９．。]/g, '');

/** The whole number in a text; what follows a point doesn't count. */
const wholeIn = (text: string) => Number.parseInt(narrowNumber(text), 10);

/** Reports what is in range, and the rest once the field is left. */
export function typeInRange(typed: string, line: Line): TypedQuantity {
  const text = kept(typed);
  const wanted = wholeIn(text);
  const quantity = clamp(wanted, line);
  if (quantity === wanted) return { text, quantity };
  return { text: wanted > quantity ? String(quantity) : text };
}

/** Reports every key, brought into range, and holds the order to its purchase limits. */
export function typeWithLimits(typed: string, line: Line): TypedQuantity {
  const text = kept(typed);
  const wanted = wholeIn(text) || 0;
  const refused = limitTest(wanted - line.value, line);
  if (refused) return { refused };
  const quantity = clamp(wanted, line);
  return { text: wanted > quantity ? String(quantity) : text, quantity };
}

/** The quantity that counts once the field is left. */
export function settle(text: string, { value, min, max }: Line): number {
  const typed = wholeIn(text);
  if (Number.isNaN(typed)) return min ?? value;
  if (min !== undefined && typed < min) return min;
  return max !== undefined && typed > max ? max : typed;
}
