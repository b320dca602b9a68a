import type { ComponentType, ReactNode } from 'react';
import type { Option } from '../../../api/options';
import { narrowNumber } from '../../../core/CommonUtils';
import type { UploaderProps } from '../../upload/Uploader';
import { type Check, isBlank } from '../check';
import { isSame } from '../isSame';

interface Basics<V> {
  label: string;
  key: keyof V & string;
  /** Begins a new card, under this title. */
  section?: string;
  /** Marked with a star; the text is told when nothing was entered. */
  required?: string;
  /** What else must not be so, told before the fields below it are looked at. */
  rules?: Check<V>[];
  placeholder?: string;
  shown?: (values: V) => unknown;
  disabled?: (values: V) => unknown;
  /** A line below the control. */
  note?: string;
  /** A change here empties these, because they were chosen for the former value. */
  clears?: (keyof V & string)[];
  /** What a change here brings with it: a store its address. */
  fills?: (values: V) => Partial<V>;
  /** Options depend on this other field: nothing to choose from before it is answered. */
  after?: keyof V & string;
}

type OptionsFor<V> = Option[] | ((values: V) => Promise<Option[]>);

export type Field<V> = Basics<V> &
  (
    | { kind: 'text' | 'digits' | 'amount' | 'phone'; max?: number }
    | { kind: 'long'; max?: number }
    /** A sheet to choose from. */
    | { kind: 'choice' | 'choices'; options: OptionsFor<V>; search?: boolean }
    /** All options in sight, for when they are few. */
    | { kind: 'chips'; options: OptionsFor<V> }
    | { kind: 'photos'; uploader: ComponentType<UploaderProps>; max: number }
    | { kind: 'switch' }
    /** Whatever no other form has; a sheet or page that hands back a value. */
    | { kind: 'pick'; pick: (values: V) => Promise<unknown>; text: (values: V) => string }
    | { kind: 'own'; draw: (values: V, set: (changes: Partial<V>) => void) => ReactNode }
  );

/** The values after a change, with what it brings and without what was chosen for the former one. */
export function changed<V extends object>(fields: Field<V>[], values: V, changes: Partial<V>): V {
  const after = { ...values, ...changes };
  const given = new Set(Object.keys(changes));
  const queue = [...given].filter(key => !isSame(changes[key as keyof V], values[key as keyof V]));
  for (const key of queue) {
    const { clears = [], fills } = fields.find(field => field.key === key) ?? {};
    const emptied = Object.fromEntries(clears.map(other => [other, undefined]));
    for (const [other, value] of Object.entries({ ...emptied, ...fills?.(after) })) {
      if (given.has(other)) continue;
      given.add(other);
      queue.push(other);
      Object.assign(after, { [other]: value });
    }
  }
  return after;
}

interface FormCard<V> {
  title?: string;
  fields: Field<V>[];
}

/** The form's cards, each with the fields that are asked now. */
export function cardsOf<V>(fields: Field<V>[], values: V): FormCard<V>[] {
  const cards: FormCard<V>[] = [];
  for (const field of fields) {
    if (field.section !== undefined || !cards.length) {
      cards.push({ title: field.section, fields: [] });
    }
    if (!field.shown || field.shown(values)) cards.at(-1)?.fields.push(field);
  }
  return cards.filter(card => card.fields.length);
}

/** What the user is told first: what each field asks for, from the top, and then the whole form. */
export const checksOf = <V>(cards: FormCard<V>[], checks: Check<V>[] = []): Check<V>[] => [
  ...cards
    .flatMap(card => card.fields)
    .flatMap((field): Check<V>[] => [
      [now => field.required && isBlank(now[field.key]), field.required ?? ''],
      ...(field.rules ?? []),
    ]),
  ...checks,
];

/** What is left of typed text in a field of this kind. */
export function cleaned(kind: string, text: string): string {
  const number = narrowNumber(text);
  if (kind === 'digits' || kind === 'phone') return number.replace(/\D/g, '');
  if (kind !== 'amount') return text;
  const [whole = '', ...rest] = number.replace(/[^\d.]/g, '').split('.');
  return rest.length ? `${whole}.${rest.join('').slice(0, 2)}` : whole;
}
