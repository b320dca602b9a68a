import { narrowNumber } from '../../core/CommonUtils';
import { sum } from '../screen/figures';

export interface Range {
  min?: number;
  max?: number;
}

interface OrderLine {
  data?: { model?: string | number };
  /** The quantity. */
  xssl?: number | string;
}

/** Purchase limits, which apply to all lines of the order together. */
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

/** Used if the message of a limit wasn't loaded. */
const defaultMessage = '超出限购数量';

const piecesOf = (lines: OrderLine[]) => sum(lines, ({ xssl }) => xssl);

/** Returns why a line can't grow by `more`, or undefined if it can. */
export function limitTest(more: number, limits: PurchaseLimits): string | undefined {
  const { model, limitData = [], limitSingleQuantity, limitTotal } = limits;
  if (!limitData.length || !model) return undefined;
  const sameModel = limitData.filter(line => String(line.data?.model) === String(model));
  const exceeds = (lines: OrderLine[], limit: number) => limit && piecesOf(lines) + more > limit;
  if (exceeds(sameModel, Number(limitSingleQuantity)))
    return limits.limitSingleQuantityMessage || defaultMessage;
  return exceeds(limitData, Number(limitTotal))
    ? limits.limitTotalMessage || defaultMessage
    : undefined;
}

interface Line extends Range, PurchaseLimits {
  value: number;
}

/** The result of a keystroke: the field's text, and the quantity to report. */
export interface TypedQuantity {
  text?: string;
  quantity?: number;
  /** Why the change is refused. */
  refused?: string;
}

/** Keeps only digits and points, also those of Chinese keyboards. */
const cleanText = (text: string) => text.replace(/[^\d.０-９．。]/g, '');

/** The whole number in a text, without decimals. */
const wholeNumber = (text: string) => Number.parseInt(narrowNumber(text), 10);

/**
 * Reports quantities in range. A quantity that is too high is corrected at once. One that is too low stays until
 * the field loses the focus, because the next digit may complete it.
 */
export function typeInRange(typedText: string, line: Line): TypedQuantity {
  const text = cleanText(typedText);
  const typedNumber = wholeNumber(text);
  const quantity = clamp(typedNumber, line);
  if (quantity === typedNumber) return { text, quantity };
  return { text: typedNumber > quantity ? String(quantity) : text };
}

/** The same, but always reports a quantity in range, and also checks the purchase limits. */
export function typeWithLimits(typedText: string, line: Line): TypedQuantity {
  const text = cleanText(typedText);
  const typedNumber = wholeNumber(text) || 0;
  const refused = limitTest(typedNumber - line.value, line);
  if (refused) return { refused };
  const quantity = clamp(typedNumber, line);
  return { text: typedNumber > quantity ? String(quantity) : text, quantity };
}

/** The quantity when the field loses the focus. */
export function settle(text: string, { value, min, max }: Line): number {
  const typedNumber = wholeNumber(text);
  if (Number.isNaN(typedNumber)) return min ?? value;
  if (min !== undefined && typedNumber < min) return min;
  return max !== undefined && typedNumber > max ? max : typedNumber;
}
