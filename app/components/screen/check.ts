import { Refused, type Telling } from '../../core/Refused';

/** What must not be so, and what the user is told when it is. May ask the back end. */
export type Check<Values> = [
  failed: (values: Values) => unknown,
  message: string | ((values: Values) => string),
];

/**
 * Throws the first message that applies, in the order of the list. A test that gives a text refuses
 * with that text.
 */
export async function check<Values>(values: Values, checks: Check<Values>[], telling?: Telling) {
  for (const [failed, message] of checks) {
    const result = await failed(values);
    if (!result) continue;
    if (typeof result === 'string') throw new Refused(result, telling);
    throw new Refused(typeof message === 'function' ? message(values) : message, telling);
  }
}

/** The check that most forms are made of: nothing entered, nothing chosen. */
export const need = <Values>(key: keyof Values, message: string): Check<Values> => [
  values => isBlank(values[key]),
  message,
];

export const isBlank = (value: unknown): boolean =>
  value === undefined ||
  value === null ||
  (typeof value === 'string' && !value.trim()) ||
  (Array.isArray(value) && !value.length);
