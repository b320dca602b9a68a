import type { FilterField, FilterOption } from './fields';
import { chosen } from './working';

const name = '采购类型';

const purchaseType = (): FilterField => ({
  name,
  key: 'key',
  type: 'check',
  open: true,
  data: [
    { key: 1, name: '应急采购' },
    { key: 2, name: '常规采购' },
  ],
});

/**
 * Suppliers with a "-" in their names know no kinds of purchase: the question goes while only such
 * are chosen.
 */
export function withPurchaseType(
  fields: FilterField[],
  tapped: FilterField,
  option: FilterOption,
): FilterField[] {
  const before = chosen(tapped).map(other => other.name);
  const names = before.includes(option.name)
    ? before.filter(other => other !== option.name)
    : [...before, option.name];
  if (names.length && names.every(other => other.includes('-'))) {
    return fields.filter(field => field.name !== name);
  }
  return fields.some(field => field.name === name) ? fields : [...fields, purchaseType()];
}
