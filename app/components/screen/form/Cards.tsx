import { FormCard } from './FormCard';
import type { CardOf } from './fields';
import { Lines } from './Lines';

interface Props<V> {
  cards: CardOf<V>[];
  values: V;
  set: (changes: Partial<V>) => unknown;
  locked?: boolean;
}

/** All that a form asks. */
export const Cards = <V extends object>({ cards, ...form }: Props<V>) =>
  cards.map(({ key, title, fields }) => {
    const [first] = fields;
    return first?.kind === 'lines' ? (
      <Lines key={key} field={first} {...form} />
    ) : (
      <FormCard key={key} title={title} fields={fields} {...form} />
    );
  });
