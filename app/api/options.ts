import { type Answer, valueAtPath } from '../core/request';
import { isBare, type Judgement, type Own, wholeAnswer } from './ask';
import type { Endpoint } from './endpoints';
import type { Arguments } from './onlyDeclared';

/** An option to choose from. Keeps all other fields of the back end's row. */
export interface Option {
  key: string | number;
  name: string;
  [field: string]: unknown;
}

/** The option with this key and name; undefined without a key. */
export const optionFor = (key?: Option['key'], name = ''): Option | undefined =>
  key === undefined || key === '' ? undefined : { key, name };

interface Shape extends Pick<Judgement, 'ok'> {
  /** Adds "全部" (or another text) as the first option, for filters. */
  all?: boolean | string;
  /** Path of the list, if the answer contains several. */
  from?: string;
  /** The row's fields for key and name, if they aren't the usual ones. */
  key?: string;
  name?: string;
}

const listFields = ['list', 'data', 'returnData', 'rows', 'matklList', 'orgList'];
const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

const choicesIn = (answer: Answer) =>
  listFields.map(field => answer?.[field]).find(isRecord) ?? (isBare(answer) ? answer : undefined);

const pairs = (codes: object): Option[] =>
  Object.entries(codes).map(([key, name]) => ({ key, name: String(name) }));

const usualFields = ['code', 'key', 'id', 'name', 'value'];

/**
 * The options in a row: usually one. A text is its own key. A row without any usual field is a record from
 * codes to names.
 */
function optionsIn(row: Answer, { key, name }: Shape): Option[] {
  if (typeof row === 'string') return [{ key: row, name: row }];
  if (!key && !name && !usualFields.some(field => field in row)) return pairs(row);
  return [
    {
      ...row,
      key: key ? row[key] : (row.code ?? row.key ?? row.id),
      name: name ? row[name] : (row.name ?? row.value),
    },
  ];
}

/** The options in an answer: rows of any kind, or a record from codes to names. */
export function optionsOf(answer: Answer, shape: Shape = {}): Option[] {
  const choices = shape.from === undefined ? choicesIn(answer) : valueAtPath(answer, shape.from);
  const rows = Array.isArray(choices)
    ? choices.flatMap(row => optionsIn(row, shape))
    : pairs(choices ?? {});
  const allLabel = shape.all === true ? '全部' : shape.all;
  return allLabel ? [{ key: '', name: allLabel }, ...rows] : rows;
}

/** Loads options from an endpoint with its fields, or reads them from the answer of another caller. */
export function options(request: Promise<Answer>, shape?: Shape): Promise<Option[]>;
export function options<Fields, Sent extends Own<Fields>>(
  endpoint: Endpoint<Fields>,
  ...args: Arguments<Own<Fields>, Sent, Shape>
): Promise<Option[]>;
export async function options(request: Promise<Answer> | Endpoint<Answer>, ...args: unknown[]) {
  const [answer, shape] = await wholeAnswer<Shape>(request, args);
  return optionsOf(answer, shape);
}
