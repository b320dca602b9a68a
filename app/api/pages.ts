import type { PageOf } from '../core/frames/usePages';
import { type Answer, valueAtPath } from '../core/request';
import { type Judgement, type Own, wholeAnswer } from './ask';
import type { Endpoint } from './endpoints';
import type { OnlyDeclared } from './onlyDeclared';
import type { Listing } from './records/common';

/** The paths at which back ends have rows and counts. The first one that an answer contains is used. */
const usualPaths = {
  list: [
    'list',
    'rows',
    'data.content',
    'data.list',
    'data.records',
    'data.record',
    'data.rows',
    'data',
    'returnData.record',
    'returnData.list',
    'returnData',
    'result',
    'content',
    'orderHeaderList',
    'priceMessageList',
    'priceDelegateMessageList',
    '',
  ],
  totalPage: ['totalPages', 'totalPage', 'page.totalPage', 'data.totalPages', 'data.totalPage'],
  total: [
    'total',
    'totalRows',
    'totalCount',
    'page.totalCount',
    'data.total',
    'data.totalCount',
    'data.totalRows',
    'returnData.totalCount',
  ],
};

interface Paths extends Pick<Judgement, 'ok'> {
  list?: string;
  total?: string;
  totalPage?: string;
  /** The number of rows per page, for answers without a count: a page with fewer rows is the last. */
  size?: number;
  /** The answer contains all rows, whatever number of pages the back end reports. */
  unpaged?: boolean;
}

const findAt = (answer: Answer, paths: string[], isWanted: (value: unknown) => boolean) =>
  paths.map(path => valueAtPath(answer, path)).find(isWanted);

const count = (answer: Answer, paths: string[]): number | undefined => {
  const value = findAt(answer, paths, value => value != null && value !== '');
  return value === undefined ? undefined : Number(value);
};

/** Reads a page of rows from an accepted answer of any back end. */
export function pageOf<Row>(
  answer: Answer,
  { list, total, totalPage, size, unpaged }: Paths = {},
): PageOf<Row> {
  const rows: Row[] =
    findAt(answer, list === undefined ? usualPaths.list : [list], Array.isArray) ?? [];
  const page = { list: rows, answer };
  if (unpaged) return { ...page, totalPage: 1 };
  if (total) return { ...page, total: Number(valueAtPath(answer, total) ?? 0) };
  const pages = count(answer, totalPage ? [totalPage] : usualPaths.totalPage);
  if (pages !== undefined) return { ...page, totalPage: pages };
  const rowCount = count(answer, usualPaths.total);
  if (rowCount !== undefined) return { ...page, total: rowCount };
  // An answer without a count contains the whole list.
  return size ? { ...page, more: rows.length >= size } : { ...page, totalPage: 1 };
}

/** Loads one page of a list from an endpoint with its fields, or reads it from the answer of another caller. */
export function pages<Row>(request: Promise<Listing<Row>>, paths?: Paths): Promise<PageOf<Row>>;
export function pages<Fields, Row, Sent extends Own<Fields>>(
  endpoint: Endpoint<Fields, Row[]>,
  fields: OnlyDeclared<Sent, Own<Fields>>,
  paths?: Paths,
): Promise<PageOf<Row>>;
export async function pages(
  request: Promise<Answer> | Endpoint<Answer, Answer>,
  ...args: unknown[]
) {
  const [answer, paths] = await wholeAnswer<Paths>(request, args);
  return pageOf(answer, paths);
}
