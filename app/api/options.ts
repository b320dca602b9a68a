import { type Answer, at } from '../core/request';
import { type Given, type Judgement, type Own, wholeAnswer } from './ask';
import type { Endpoint } from './endpoints';

/** One option to choose; all other fields of the back end's row are kept. */
export interface Option {
  key: string | number;
  name: string;
  [more: string]: unknown;
}

/** The option with this key and name; undefined without a key. */
export const optionFor = (key?: Option['key'], name = ''): Option | undefined =>
  key === undefined || key === '' ? undefined : { key, name };

interface Shape extends Pick<Judgement, 'ok'> {
  /** Puts "全部" (or another text) first, for choices that narrow a list. */
  all?: boolean | string;
  /** Which list to take, when the answer holds several. */
  from?: string;
  /** The row's fields for key and name, if they aren't the usual ones. */
  key?: string;
  name?: string;
}

const places = ['list', 'data', 'returnData', 'rows', 'matklList', 'orgList'];
const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

/** Answers without an envelope are the list of options themselves. */
const choicesIn = (answer: Answer) =>
  places.map(place => answer?.[place]).find(isRecord) ??
  (answer?.code === undefined ? answer : undefined);

const pairs = (codes: object): Option[] =>
  Object.entries(codes).map(([key, name]) => ({ key, name: String(name) }));

const usual = ['code', 'key', 'id', 'name', 'value'];

/**
 * One choice, or several: a text is its own key, and a row in which no field has a usual name is a
 * record from code to name.
 */
function optionsIn(row: Answer, { key, name }: Shape): Option[] {
  if (typeof row === 'string') return [{ key: row, name: row }];
  if (!key && !name && !usual.some(field => field in row)) return pairs(row);
  return [
    {
      ...row,
      key: key ? row[key] : (row.code ?? row.key ?? row.id),
      name: name ? row[name] : (row.name ?? row.value),
    },
  ];
}

/** The choices in a look-up's answer: rows of any kind, or a record from code to name. */
export function optionsOf(answer: Answer, shape: Shape = {}): Option[] {
  const found = shape.from === undefined ? choicesIn(answer) : at(answer, shape.from);
  const rows = Array.isArray(found)
    ? found.flatMap(row => optionsIn(row, shape))
    : pairs(found ?? {});
  const all = shape.all === true ? '全部' : shape.all;
  return all ? [{ key: '', name: all }, ...rows] : rows;
}

/** The choices of a look-up: an endpoint and its fields, or the answer of another caller. */
export function options(asked: Promise<Answer>, shape?: Shape): Promise<Option[]>;
export function options<Fields, Sent extends Own<Fields>>(
  endpoint: Endpoint<Fields>,
  ...given: Given<Fields, Sent, Shape>
): Promise<Option[]>;
export async function options(asked: Promise<Answer> | Endpoint<Answer>, ...given: unknown[]) {
  const [answer, shape] = await wholeAnswer<Shape>(asked, given);
  return optionsOf(answer, shape);
}
