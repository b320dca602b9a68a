import { useEffect, useRef } from 'react';
import type { Params } from '../NavigationService';
import { failureMessage, useReturnFromSignIn } from './failure';
import { useLatest } from './useLatest';
import { useLatestState } from './useLatestState';

/** One page of rows, with the count of all rows or of all pages. */
export interface PageOf<Row> {
  list: Row[];
  total?: number;
  totalPage?: number;
  /** Whether another page follows, where nothing is counted or the phone itself leaves rows out. */
  more?: boolean;
  /** All that came with the rows: what they add up to, how many wait. */
  answer?: unknown;
}

export type LoadPage<Row> = (
  page: number,
  pageSize: number,
  params: Params,
) => Promise<PageOf<Row>>;

interface Question {
  page: number;
  /** The last page that is shown with it; without it `page` alone. */
  until?: number;
  params?: Params;
}

interface Rows<Row> {
  rows: Row[];
  nextPage: number;
  complete: boolean;
  firstLoading: boolean;
  loading: boolean;
  /** The rows answer an older question: the answer to the new one is on its way. */
  former: boolean;
  errMsg: string;
  /** When the first page came, and what came with it. */
  since?: Date;
  answer?: unknown;
}

interface Hearing<Row> {
  onLoading?: (loading: boolean) => void;
  /** Called when the list is loaded again from the first page. */
  onFresh?: (page: PageOf<Row>) => void;
}

const pageSize = 10;

/** So many pages at most are asked for again at once. */
const renewed = 5;

function check({ list, total, totalPage, more }: Partial<PageOf<unknown>>) {
  if (!list) throw new Error('getData方法没有返回list字段');
  if ((total ?? totalPage ?? more) == null) throw new Error('getData方法没有返回total字段');
}

function added<Row>(before: Row[], page: number, answer: PageOf<Row>) {
  const { list, total, totalPage, more } = answer;
  const rows = [...before, ...list];
  const all = total == null ? page >= Number(totalPage) : rows.length >= Number(total);
  // An empty page ends the list, whatever total the back end counts.
  const complete = more === undefined ? all || !list.length : !more;
  return { rows, complete, nextPage: page + 1 };
}

/**
 * Rows that arrive page by page. Only the newest question's answer counts, and a retry asks exactly
 * what failed.
 */
export function usePages<Row>(getData: LoadPage<Row>, { onLoading, onFresh }: Hearing<Row> = {}) {
  const { state, latest, change } = useLatestState<Rows<Row>>({
    rows: [],
    nextPage: 1,
    complete: false,
    firstLoading: true,
    loading: false,
    former: false,
    errMsg: '',
  });
  const screen = useLatest({ getData, onLoading, onFresh });
  const turn = useRef(0);
  const pending = useRef(false);
  const asked = useRef<Question>({ page: 1 });

  async function load(question: Question) {
    const mine = ++turn.current;
    asked.current = question;
    pending.current = true;
    const { page, until = page, params = {} } = question;
    const first = page === 1;
    let loaded = { rows: first ? [] : latest.current.rows, nextPage: page, complete: false };
    let opening: PageOf<Row> | undefined;
    try {
      for (let more = true; more; ) {
        const answer = await screen.current.getData(loaded.nextPage, pageSize, params);
        if (mine !== turn.current) return;
        check(answer);
        opening ??= answer;
        loaded = added(loaded.rows, loaded.nextPage, answer);
        // If the app itself has left out every row of a page, the next page is loaded, too.
        more = !loaded.complete && (loaded.nextPage <= until || !answer.list.length);
      }
      const fresh = first && opening && { ...opening, list: loaded.rows };
      change({
        ...loaded,
        ...(fresh && { since: new Date(), answer: fresh.answer }),
        firstLoading: false,
        loading: false,
        former: false,
        errMsg: '',
      });
      if (fresh) screen.current.onFresh?.(fresh);
    } catch (error) {
      if (mine !== turn.current) return;
      change({ firstLoading: false, loading: false, errMsg: failureMessage(error) });
    }
    pending.current = false;
    screen.current.onLoading?.(false);
  }

  const overlaid = (question: Question, former = latest.current.former) => {
    // At first the spinner is there already: drawing it again would only delay the request.
    if (!latest.current.firstLoading) change({ loading: true, former });
    screen.current.onLoading?.(true);
    return load(question);
  };

  useReturnFromSignIn(state.errMsg, () => overlaid(asked.current));
  useEffect(
    () => () => {
      turn.current++;
    },
    [],
  );

  return {
    ...state,
    newest: () => latest.current.rows,
    retry: () => load(asked.current),
    refresh: () => load({ page: 1, params: asked.current.params }),
    more() {
      const { complete, firstLoading, errMsg, nextPage } = latest.current;
      if (pending.current || complete || firstLoading || errMsg) return;
      load({ page: nextPage, params: asked.current.params });
    },
    reload(params?: Params) {
      if (params?.clearData) change({ rows: [], complete: false });
      const same = JSON.stringify(params) === JSON.stringify(asked.current.params);
      return overlaid({ page: 1, params }, latest.current.former || !same);
    },
    /** Loads all shown rows again; the list stays where the user has scrolled to. */
    renew: () =>
      overlaid({
        page: 1,
        until: Math.min(latest.current.nextPage - 1, renewed),
        params: asked.current.params,
      }),
    setRows: (rows: Row[]) => change({ rows: [...rows] }),
    redraw: () => change({ rows: [...latest.current.rows] }),
  };
}
