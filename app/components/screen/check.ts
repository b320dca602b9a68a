import { type ShownAs, ShownError } from '../../core/ShownError';
import { scrollToFault } from './scrollToFault';

/** What the user is told; a line of a form is also given its place, counted from 1. */
export type CheckMessage<Values> = string | ((values: Values, place: number) => string);

/** A fault that stops the form, and what the user is told of it. It may ask the back end. */
export type Check<Values> = [
  failed: (values: Values, place: number) => unknown,
  message: CheckMessage<Values>,
  /** The field that it is about: the form scrolls there, even if the message doesn't contain its label. */
  field?: PropertyKey,
];

/** A check that has found no fault, but something to be sent with the values. */
export class AddedValues<Values> {
  constructor(readonly changes: Partial<Values>) {}
}

const isAsked = (result: unknown): result is Promise<unknown> =>
  typeof (result as Promise<unknown> | undefined)?.then === 'function';

/** What the checks say, up to the first that fails at once; those that ask the back end ask together. */
function resultsOf<Values>(values: Values, checks: Check<Values>[], place: number) {
  const results: unknown[] = [];
  for (const [failed] of checks) {
    try {
      const result = failed(values, place);
      results.push(result);
      if (result && !isAsked(result) && !(result instanceof AddedValues)) break;
    } catch (error) {
      results.push(Promise.reject(error));
      break;
    }
  }
  // Each counts in its turn, or not at all.
  Promise.all(results).catch(() => {});
  return results;
}

interface Outcome<Values> {
  fault?: string;
  field?: PropertyKey;
  added: Partial<Values>;
}

async function outcomeOf<Values>(values: Values, checks: Check<Values>[], place: number) {
  const outcome: Outcome<Values> = { added: {} };
  for (const [at, asked] of resultsOf(values, checks, place).entries()) {
    const result = await asked;
    if (result instanceof AddedValues) Object.assign(outcome.added, result.changes);
    else if (result) {
      const [, message, field] = checks[at] ?? [];
      const said = typeof message === 'function' ? message(values, place) : message;
      return { ...outcome, field, fault: typeof result === 'string' ? result : said };
    }
  }
  return outcome;
}

/**
 * The first message that applies, in the order of the list; nothing when all is well. A test that
 * gives a text refuses with that text.
 */
export const faultIn = async <Values>(values: Values, checks: Check<Values>[], place = 1) =>
  (await outcomeOf(values, checks, place)).fault;

/** Throws the first message that applies; else gives the values, with what was learnt of them. */
export async function check<Values>(
  values: Values,
  checks: Check<Values>[],
  telling?: ShownAs,
): Promise<Values> {
  const { fault, field, added } = await outcomeOf(values, checks, 1);
  if (fault !== undefined) {
    scrollToFault(fault, field);
    throw new ShownError(fault, telling);
  }
  return { ...values, ...added };
}

/** The check that most forms are made of: nothing entered, nothing chosen. */
export const need = <Values>(key: keyof Values, message: CheckMessage<Values>): Check<Values> => [
  values => isBlank(values[key]),
  message,
  key,
];

/** Nothing entered, or a choice that stands for none. */
export function isBlank(value: unknown): boolean {
  if (typeof value === 'string') return !value.trim();
  if (typeof value !== 'object' || !value) return value === undefined || value === null;
  return !Object.keys(value).length || (value as { key?: unknown }).key === '';
}
