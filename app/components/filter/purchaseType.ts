import { chosenOptions } from './fieldState';
import type { FilterField, FilterOption } from './fields';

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
 * Adds the purchase type. Suppliers with a "-" in their names have none, so the field is removed while only
 * such suppliers are chosen.
 */
export function withPurchaseType(
  fields: FilterField[],
  changedField: FilterField,
  option: FilterOption,
): FilterField[] {
  const chosenNames = chosenOptions(changedField).map(item => item.name);
  const names = chosenNames.includes(option.name)
    ? chosenNames.filter(chosenName => chosenName !== option.name)
    : [...chosenNames, option.name];
  // Properties may contain a "-", too: "201-300L".
  const isSupplier = changedField.key === 'orgId';
  if (isSupplier && names.length && names.every(chosenName => chosenName.includes('-'))) {
    return fields.filter(field => field.name !== name);
  }
  return fields.some(field => field.name === name) ? fields : [...fields, purchaseType()];
}
