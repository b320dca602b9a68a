import { type Field, suggestionsFrom } from '../../../ComponentLibrary';
import type { ContactKind } from './kinds';

/** A planned talk. `way`: by phone, in the store or otherwise. */
export interface Plan {
  date: string;
  way: string;
  subject: string;
}

export const newPlan = (way: string): Plan => ({ date: '', way, subject: '' });

/** The way of contact. The usual ones are suggested, but any text is accepted. */
export const wayField = <V>(label: string, key: keyof V & string): Field<V> => ({
  kind: 'text',
  key,
  label,
  suggest: suggestionsFrom('followUpWays'),
  suggestOnFocus: true,
});

export const dayField = <V extends Plan>(
  { word }: ContactKind,
  options: Pick<Field<V>, 'section' | 'shown'> & {
    required?: string | ((plan: V, number: number) => string);
  },
): Field<V> => ({
  kind: 'date',
  key: 'date',
  label: `计划${word}时间`,
  min: () => new Date(),
  ...options,
});

export const subjectFields = <V extends Plan>({ word }: ContactKind): Field<V>[] => [
  wayField(`计划${word}方式`, 'way'),
  {
    kind: 'long',
    key: 'subject',
    label: `${word}主题`,
    placeholder: `请填写${word}主题(不超过800字)`,
    max: 800,
  },
];
