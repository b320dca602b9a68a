import { type Check, faultIn, isBlank } from '../check';
import { type CardOf, cardsOf, type Field, type LinesField, lineFields } from './fields';

/** What is wrong with each line, in one message. */
const linesCheck = <V>(field: LinesField<V>): Check<V> => [
  async values => {
    const lines = (values[field.key] ?? []) as object[];
    const faults = lines.map((line, at) =>
      faultIn(line, checksOf(cardsOf(lineFields(field, values, line), line)), at + 1),
    );
    return [...new Set(await Promise.all(faults))].filter(Boolean).join('\n');
  },
  '',
];

function ownChecks<V>(field: Field<V>): Check<V>[] {
  const { kind, key, rules = [] } = field;
  if (kind === 'lines') return [...rules, linesCheck(field)];
  if (kind === 'block' || !field.required || field.required === true) return rules;
  const missing = ({ [key]: value }: V) => (kind === 'agreement' ? !value : isBlank(value));
  return [[missing, field.required, key], ...rules];
}

/** What the user is told first: what each field asks for, from the top, and then the whole form. */
export function checksOf<V>(cards: CardOf<V>[], checks: Check<V>[] = []): Check<V>[] {
  const asked = cards.flatMap(card => card.fields);
  const agreements = asked.filter(({ kind }) => kind === 'agreement');
  const others = asked.filter(({ kind }) => kind !== 'agreement');
  return [...[...agreements, ...others].flatMap(ownChecks), ...checks];
}
