import { chosenOptions } from './fieldState';
import type { FilterField, FilterOption, OptionsRequest } from './fields';

const dependentsOf = (fields: FilterField[], { nextRequestKey = [] }: FilterField) =>
  fields.filter(field => nextRequestKey.includes(field.key));

/** Names of the fields that need a choice before this field has options. */
export const missingChoices = (fields: FilterField[], { key }: FilterField): string[] =>
  fields
    .filter(field => field.key !== key && field.nextRequestKey?.includes(key))
    .filter(field => !chosenOptions(field).length)
    .map(field => field.name);

/** After a new choice, removes the options of all fields that depend on it, also indirectly. */
export function clearDependents(fields: FilterField[], changed: FilterField): FilterField[] {
  const keys = new Set<string>();
  const follow = (field: FilterField) => {
    for (const dependentField of dependentsOf(fields, field)) {
      if (keys.has(dependentField.key) || dependentField.key === changed.key) continue;
      keys.add(dependentField.key);
      follow(dependentField);
    }
  };
  follow(changed);
  return fields.map(field =>
    keys.has(field.key) ? { ...field, data: [], loading: undefined, failure: '' } : field,
  );
}

/** Keys of the fields whose options must be loaded again after a new choice. */
export const keysToReload = (fields: FilterField[], changed: FilterField): string[] =>
  dependentsOf(fields, changed).map(field => field.key);

/** The parameters of a field's request, with the choices of the fields that they name. */
export function fieldTerms(fields: FilterField[], { requestObj }: FilterField) {
  const params = requestObj?.params ?? {};
  const fieldKeys = new Set(Object.values(params));
  const linked = fields.filter(field => fieldKeys.has(field.key));
  const keys = (field: FilterField) => chosenOptions(field).map(option => option.key);
  return { ...params, ...Object.fromEntries(linked.map(field => [field.key, keys(field).join()])) };
}

interface Item {
  [member: string]: string;
}
interface OptionsAnswer {
  code?: string | number;
  msg?: string;
  data?: (Item & { params?: Item[] })[];
  list?: Item[];
}

const toOption = ({ code = '', name = '' }: Item): FilterOption => ({ key: code, name });
const toDealerOption = ({ customerCode = '', legalPerson = '', address, customerName }: Item) => ({
  key: customerCode,
  name: legalPerson,
  address,
  customerName,
});

/** Reads the options from an answer. Throws the reason of a refusal. */
export function optionsIn(answer: unknown, { type, resType }: OptionsRequest): FilterOption[] {
  const { code, msg, data, list } = (answer ?? {}) as OptionsAnswer;
  const format = Number(resType);
  if (format !== 3 && String(code) !== '0') throw new Error(msg || '加载失败');
  if (type === 'dms') return format === 1 ? (data ?? []).map(toDealerOption) : [];
  if (format === 3) return (list ?? []).map(toOption);
  return ((format === 2 ? data?.[0]?.params : data) ?? []).map(toOption);
}
