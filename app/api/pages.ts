import type { PageOf } from '../core/frames/usePages';
import { type Answer, at } from '../core/request';
import { type Exact, type Judgement, type Own, wholeAnswer } from './ask';
import type { Endpoint } from './endpoints';
import type { Listing } from './operationAnswers';

/** Where the back ends put rows and counts; the first place that an answer has is used. */
const known = {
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
  /** Rows of a full page, for answers without a count: one that comes short is the last. */
  size?: number;
  /** All rows came at once, whatever number of pages the back end gives. */
  unpaged?: boolean;
}

const first = (answer: Answer, paths: string[], fits: (value: unknown) => boolean) =>
  paths.map(path => at(answer, path)).find(fits);

const count = (answer: Answer, paths: string[]): number | undefined => {
  const found = first(answer, paths, value => value != null && value !== '');
  return found === undefined ? undefined : Number(found);
};

/** One page of rows from an accepted answer, whatever its shape. */
export function pageOf<Row>(
  answer: Answer,
  { list, total, totalPage, size, unpaged }: Paths = {},
): PageOf<Row> {
  const rows: Row[] = first(answer, list === undefined ? known.list : [list], Array.isArray) ?? [];
  const page = { list: rows, answer };
  if (unpaged) return { ...page, totalPage: 1 };
  if (total) return { ...page, total: Number(at(answer, total) ?? 0) };
  const pages = count(answer, totalPage ? [totalPage] : known.totalPage);
  if (pages !== undefined) return { ...page, totalPage: pages };
  const all = count(answer, known.total);
  if (all !== undefined) return { ...page, total: all };
  // Without any count the answer is the whole list.
  return size ? { ...page, more: rows.length >= size } : { ...page, totalPage: 1 };
}

/** One page of a list: from an endpoint and its fields, or from the answer of another caller. */
export function pages<Row>(asked: Promise<Listing<Row>>, paths?: Paths): Promise<PageOf<Row>>;
export function pages<Fields, Row, Sent extends Own<Fields>>(
  endpoint: Endpoint<Fields, Row[]>,
  fields: Exact<Sent, Own<Fields>>,
  paths?: Paths,
): Promise<PageOf<Row>>;
export async function pages(
  asked: Promise<Answer> | Endpoint<Answer, Answer>,
  ...given: unknown[]
) {
  const [answer, paths] = await wholeAnswer<Paths>(asked, given);
  return pageOf(answer, paths);
}
