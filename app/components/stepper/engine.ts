export interface Range {
  min?: number;
  max?: number;
}

/** A line of the order being entered. */
export interface OrderLine {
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

const sum = (lines: OrderLine[]) =>
  lines.reduce((total, line) => total + (Number(line.xssl) || 0), 0);

/** Whether one line may grow by `more`; a refusal tells why. */
export function limitTest(more: number, limits: PurchaseLimits): { refused?: { why?: string } } {
  const { model, limitData = [], limitSingleQuantity, limitTotal } = limits;
  if (!limitData.length || !model) return {};
  const same = limitData.filter(line => String(line.data?.model) === String(model));
  const breaks = (lines: OrderLine[], limit: number) => limit && sum(lines) + more > limit;
  if (breaks(same, Number(limitSingleQuantity))) {
    return { refused: { why: limits.limitSingleQuantityMessage } };
  }
  if (breaks(limitData, Number(limitTotal))) return { refused: { why: limits.limitTotalMessage } };
  return {};
}

interface Line extends Range, PurchaseLimits {
  value: number;
}

/** What a keystroke makes of the field: its text, and the quantity to report at once. */
export interface Typed {
  text?: string;
  quantity?: number;
  refused?: { why?: string };
}

const digits = (text: string) => text.replace(/\D/g, '');

/** Reports what is in range; shows, but does not yet report, what it brings into range. */
export function typeInRange(text: string, line: Line): Typed {
  const typed = digits(text);
  if (!typed) return { text: '' };
  const quantity = clamp(Number(typed), line);
  return quantity === Number(typed) ? { text: typed, quantity } : { text: String(quantity) };
}

/** Holds the order to its purchase limits while the user types. */
export function typeWithLimits(text: string, line: Line): Typed {
  const typed = Number(digits(text));
  const { refused } = limitTest(typed - line.value, line);
  if (refused) return { refused };
  const quantity = clamp(typed, line);
  return { text: String(quantity), quantity };
}

/** The quantity that counts once the field is left. */
export function settle(text: string, { value, min, max }: Line): number {
  const typed = Number.parseInt(text, 10);
  if (Number.isNaN(typed)) return min ?? value;
  if (min !== undefined && typed < min) return min;
  return max !== undefined && typed > max ? max : typed;
}
