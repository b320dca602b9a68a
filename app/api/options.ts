import type { Answer } from '../core/request';
import { at, judge } from './ask';

/** One thing to choose; whatever else its back end says of it stays with it. */
export interface Option {
  key: string | number;
  name: string;
  [more: string]: unknown;
}

interface Shape {
  /** Puts "全部" (or another text) first, for choices that narrow a list. */
  all?: boolean | string;
  /** Where the choices lie, when the answer holds several lists. */
  from?: string;
  /** The row's fields, where they have names of their own. */
  key?: string;
  name?: string;
}

const places = ['list', 'data', 'returnData', 'rows', 'matklList', 'orgList', ''];
const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

function optionOf(row: Answer, { key, name }: Shape): Option {
  const [only, ...others] = Object.entries(row);
  const oneKey = only && !others.length && !key && !name;
  if (oneKey) return { key: only[0], name: String(only[1]) };
  return {
    ...row,
    key: key ? row[key] : (row.code ?? row.key ?? row.id),
    name: name ? row[name] : (row.name ?? row.value),
  };
}

/** The choices in a look-up's answer: rows of any kind, or a record from code to name. */
export function optionsOf(answer: Answer, shape: Shape = {}): Option[] {
  const found =
    shape.from === undefined
      ? places.map(place => at(answer, place)).find(isRecord)
      : at(answer, shape.from);
  const rows: Option[] = Array.isArray(found)
    ? found.map(row => optionOf(row, shape))
    : Object.entries(found ?? {}).map(([key, name]) => ({ key, name: String(name) }));
  const all = shape.all === true ? '全部' : shape.all;
  return all ? [{ key: '', name: all }, ...rows] : rows;
}

/** Turns any look-up into choices. */
export const options = async (asked: Promise<Answer>, shape?: Shape): Promise<Option[]> =>
  optionsOf(await judge(asked, { pick: '' }), shape);
