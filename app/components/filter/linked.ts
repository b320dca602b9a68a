import type { FilterField, FilterOption, OptionsRequest } from './fields';
import { chosen } from './working';

const hangOn = (fields: FilterField[], { nextRequestKey = [] }: FilterField) =>
  fields.filter(field => nextRequestKey.includes(field.key));

/** Names of the fields that must be answered before this one has anything to choose from. */
export const missing = (fields: FilterField[], { key }: FilterField): string[] =>
  fields
    .filter(field => field.key !== key && field.nextRequestKey?.includes(key))
    .filter(field => !chosen(field).length)
    .map(field => field.name);

/** After a new choice: all that hangs on it loses its options, however far down. */
export function emptiedFields(fields: FilterField[], changed: FilterField): FilterField[] {
  const keys = new Set<string>();
  const follow = (field: FilterField) => {
    for (const next of hangOn(fields, field)) {
      if (keys.has(next.key) || next.key === changed.key) continue;
      keys.add(next.key);
      follow(next);
    }
  };
  follow(changed);
  return fields.map(field =>
    keys.has(field.key) ? { ...field, data: [], loading: undefined, failure: '' } : field,
  );
}

/** Those whose options are asked for anew after a new choice. */
export const toAsk = (fields: FilterField[], changed: FilterField): string[] =>
  hangOn(fields, changed).map(field => field.key);

/** What a field's options are asked with: its own terms, and what is chosen in the fields they name. */
export function fieldTerms(fields: FilterField[], { requestObj }: FilterField) {
  const params = requestObj?.params ?? {};
  const named = new Set(Object.values(params));
  const linked = fields.filter(field => named.has(field.key));
  const keys = (field: FilterField) => chosen(field).map(option => option.key);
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

const plain = ({ code = '', name = '' }: Item): FilterOption => ({ key: code, name });
const store = ({ customerCode = '', legalPerson = '', address, customerName }: Item) => ({
  key: customerCode,
  name: legalPerson,
  address,
  customerName,
});

/** The options in an answer. A refusal is no empty list: it tells why. */
export function optionsIn(answer: unknown, { type, resType }: OptionsRequest): FilterOption[] {
  const { code, msg, data, list } = (answer ?? {}) as OptionsAnswer;
  const place = Number(resType);
  if (place !== 3 && String(code) !== '0') throw new Error(msg || '加载失败');
  if (type === 'dms') return place === 1 ? (data ?? []).map(store) : [];
  if (place === 3) return (list ?? []).map(plain);
  return ((place === 2 ? data?.[0]?.params : data) ?? []).map(plain);
}
