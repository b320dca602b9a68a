import { type Check, faultIn, isBlank } from '../check';
import { type CardOf, cardsOf, type Field, type LinesField, lineFields } from './fields';

/** Checks all lines, and joins their faults to one message. */
const linesCheck = <V>(field: LinesField<V>): Check<V> => [
  async values => {
    const lines = (values[field.key] ?? []) as object[];
    const faults = lines.map((line, index) =>
      faultIn(line, checksOf(cardsOf(lineFields(field, values, line), line)), index + 1),
    );
    return [...new Set(await Promise.all(faults))].filter(Boolean).join('\n');
  },
  '',
];

function fieldChecks<V>(field: Field<V>): Check<V>[] {
  const { kind, key } = field;
  const rules = (field.rules ?? []).map(
    ([failed, message, faulty = key]): Check<V> => [failed, message, faulty],
  );
  if (kind === 'lines') return [...rules, linesCheck(field)];
  if (kind === 'block') return rules;
  const { label, required } = field;
  const isMissing = ({ [key]: value }: V) => (kind === 'agreement' ? !value : isBlank(value));
  const hasDecimals = ({ [key]: value }: V) => !/^\d*(\.0+)?$/.test(`${value ?? ''}`);
  return [
    ...(required && required !== true ? [[isMissing, required, key] as Check<V>] : []),
    ...(kind === 'digits' ? [[hasDecimals, `${label}请输入整数`, key] as Check<V>] : []),
    ...rules,
  ];
}

/**
 * The checks of a form in the order in which faults are shown: agreements first, then the fields from the
 * top, then `checks`.
 */
export function checksOf<V>(cards: CardOf<V>[], checks: Check<V>[] = []): Check<V>[] {
  const fields = cards.flatMap(card => card.fields);
  const agreements = fields.filter(({ kind }) => kind === 'agreement');
  const otherFields = fields.filter(({ kind }) => kind !== 'agreement');
  return [...[...agreements, ...otherFields].flatMap(fieldChecks), ...checks];
}
