import type { ReactNode } from 'react';
import type { Option } from '../../../api/options';

interface Basics<V> {
  label: string;
  key: keyof V & string;
  /** Marked with a star; the text is told when nothing was entered. */
  required?: string;
  placeholder?: string;
  shown?: (values: V) => unknown;
  disabled?: (values: V) => unknown;
  /** A change here empties these, because they were chosen for the former value. */
  clears?: (keyof V & string)[];
}

export type Field<V> = Basics<V> &
  (
    | { kind: 'text' | 'digits' | 'amount' | 'phone'; max?: number }
    | { kind: 'long'; max: number }
    /** A sheet to choose one from, or a row of chips when there are few. */
    | {
        kind: 'choice' | 'chips' | 'choices';
        options: Option[] | ((values: V) => Promise<Option[]>);
        search?: boolean;
      }
    | { kind: 'switch' }
    /** Whatever no other form has; a sheet or page that hands back a value. */
    | { kind: 'pick'; pick: (values: V) => Promise<unknown>; text: (values: V) => string }
    | { kind: 'own'; draw: (values: V, set: (changes: Partial<V>) => void) => ReactNode }
  );

/** The values after a change, without those that were chosen for the former one. */
export function changed<V>(fields: Field<V>[], values: V, changes: Partial<V>): V {
  const after = { ...values, ...changes };
  const queue = Object.keys(changes).filter(
    key => changes[key as keyof V] !== values[key as keyof V],
  );
  const seen = new Set(queue);
  for (const key of queue) {
    for (const dependent of fields.find(field => field.key === key)?.clears ?? []) {
      if (seen.has(dependent) || dependent in changes) continue;
      after[dependent] = undefined as V[typeof dependent];
      seen.add(dependent);
      queue.push(dependent);
    }
  }
  return after;
}

/** What is left of typed text in a field of this kind. */
export function cleaned(kind: string, text: string): string {
  if (kind === 'digits' || kind === 'phone') return text.replace(/\D/g, '');
  if (kind !== 'amount') return text;
  const [whole = '', ...rest] = text.replace(/[^\d.]/g, '').split('.');
  return rest.length ? `${whole}.${rest.join('').slice(0, 2)}` : whole;
}
