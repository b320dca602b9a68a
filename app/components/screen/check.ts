import { Refused, type Telling } from '../../core/Refused';

/** What the user is told; a line of a form is also given its place, counted from 1. */
export type Message<Values> = string | ((values: Values, place: number) => string);

/** What must not be so, and what the user is told when it is. May ask the back end. */
export type Check<Values> = [
  failed: (values: Values, place: number) => unknown,
  message: Message<Values>,
];

/**
 * The first message that applies, in the order of the list; nothing when all is well. A test that
 * gives a text refuses with that text.
 */
export async function faultIn<Values>(values: Values, checks: Check<Values>[], place = 1) {
  for (const [failed, message] of checks) {
    const result = await failed(values, place);
    if (!result) continue;
    if (typeof result === 'string') return result;
    return typeof message === 'function' ? message(values, place) : message;
  }
  return undefined;
}

/** Throws the first message that applies. */
export async function check<Values>(values: Values, checks: Check<Values>[], telling?: Telling) {
  const fault = await faultIn(values, checks);
  if (fault !== undefined) throw new Refused(fault, telling);
}

/** The check that most forms are made of: nothing entered, nothing chosen. */
export const need = <Values>(key: keyof Values, message: Message<Values>): Check<Values> => [
  values => isBlank(values[key]),
  message,
];

/** Nothing entered, or a choice that stands for none. */
export function isBlank(value: unknown): boolean {
  if (typeof value === 'string') return !value.trim();
  if (typeof value !== 'object' || !value) return value === undefined || value === null;
  return !Object.keys(value).length || (value as { key?: unknown }).key === '';
}
