import { type ShownAs, ShownError } from '../../core/ShownError';
import { scrollToFault } from './scrollToFault';

/** The message for a fault. `lineNumber` counts the lines of a form from 1. */
export type CheckMessage<Values> = string | ((values: Values, lineNumber: number) => string);

/**
 * A condition that must not be true, and the message if it is. It may send requests. If it returns a text,
 * that text is the message.
 */
export type Check<Values> = [
  failed: (values: Values, lineNumber: number) => unknown,
  message: CheckMessage<Values>,
  /** The field with the fault. The form scrolls there, even if the message doesn't contain its label. */
  field?: PropertyKey,
];

/** A check returns this if it found no fault, but values that must be sent, too. */
export class AddedValues<Values> {
  constructor(readonly changes: Partial<Values>) {}
}

const isPromise = (result: unknown): result is Promise<unknown> =>
  typeof (result as Promise<unknown> | undefined)?.then === 'function';

/** Runs all checks up to the first synchronous fault. Their requests run in parallel. */
function resultsOf<Values>(values: Values, checks: Check<Values>[], lineNumber: number) {
  const results: unknown[] = [];
  for (const [failed] of checks) {
    try {
      const result = failed(values, lineNumber);
      results.push(result);
      if (result && !isPromise(result) && !(result instanceof AddedValues)) break;
    } catch (error) {
      results.push(Promise.reject(error));
      break;
    }
  }
  // The results are awaited in order. This avoids warnings about failures after the first.
  Promise.all(results).catch(() => {});
  return results;
}

interface Outcome<Values> {
  fault?: string;
  field?: PropertyKey;
  added: Partial<Values>;
}

async function outcomeOf<Values>(values: Values, checks: Check<Values>[], lineNumber: number) {
  const outcome: Outcome<Values> = { added: {} };
  for (const [index, pending] of resultsOf(values, checks, lineNumber).entries()) {
    const result = await pending;
    if (result instanceof AddedValues) Object.assign(outcome.added, result.changes);
    else if (result) {
      const [, message, field] = checks[index] ?? [];
      const text = typeof message === 'function' ? message(values, lineNumber) : message;
      return { ...outcome, field, fault: typeof result === 'string' ? result : text };
    }
  }
  return outcome;
}

/** The message of the first fault in the order of the checks. Undefined if there is none. */
export const faultIn = async <Values>(values: Values, checks: Check<Values>[], lineNumber = 1) =>
  (await outcomeOf(values, checks, lineNumber)).fault;

/**
 * Throws the message of the first fault. Otherwise returns the values, including those that checks have
 * added.
 */
export async function check<Values>(
  values: Values,
  checks: Check<Values>[],
  shownAs?: ShownAs,
): Promise<Values> {
  const { fault, field, added } = await outcomeOf(values, checks, 1);
  if (fault !== undefined) {
    scrollToFault(fault, field);
    throw new ShownError(fault, shownAs);
  }
  return { ...values, ...added };
}

/** A check for a required field. */
export const need = <Values>(key: keyof Values, message: CheckMessage<Values>): Check<Values> => [
  values => isBlank(values[key]),
  message,
  key,
];

/** Whether a value is empty, or the option for "none". */
export function isBlank(value: unknown): boolean {
  if (typeof value === 'string') return !value.trim();
  if (typeof value !== 'object' || !value) return value === undefined || value === null;
  return !Object.keys(value).length || (value as { key?: unknown }).key === '';
}
