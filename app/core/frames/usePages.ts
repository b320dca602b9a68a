import { useEffect, useRef } from 'react';
import type { Params } from '../NavigationService';
import { failureMessage, useReturnFromSignIn } from './failure';
import { useCurrent } from './useCurrent';
import { useRecord } from './useRecord';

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
  params?: Params;
}

interface Rows<Row> {
  rows: Row[];
  nextPage: number;
  complete: boolean;
  firstLoading: boolean;
  loading: boolean;
  errMsg: string;
  /** When the first page came, and what came with it. */
  since?: Date;
  answer?: unknown;
}

interface Hearing<Row> {
  onLoading?: (loading: boolean) => void;
  /** Each new first page that is shown. */
  onFresh?: (page: PageOf<Row>) => void;
}

const pageSize = 10;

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
  const { drawn, now, change } = useRecord<Rows<Row>>({
    rows: [],
    nextPage: 1,
    complete: false,
    firstLoading: true,
    loading: false,
    errMsg: '',
  });
  const screen = useCurrent({ getData, onLoading, onFresh });
  const turn = useRef(0);
  const pending = useRef(false);
  const asked = useRef<Question>({ page: 1 });

  async function load(question: Question) {
    const mine = ++turn.current;
    asked.current = question;
    pending.current = true;
    const { params = {} } = question;
    const first = question.page === 1;
    let { page } = question;
    try {
      let answer = await screen.current.getData(page, pageSize, params);
      // A page of which the phone itself has left out every row is passed over.
      while (answer?.more && !answer.list?.length && mine === turn.current)
        answer = await screen.current.getData(++page, pageSize, params);
      if (mine !== turn.current) return;
      check(answer);
      change({
        ...added(first ? [] : now.current.rows, page, answer),
        ...(first && { since: new Date(), answer: answer.answer }),
        firstLoading: false,
        loading: false,
        errMsg: '',
      });
      if (first) screen.current.onFresh?.(answer);
    } catch (error) {
      if (mine !== turn.current) return;
      change({ firstLoading: false, loading: false, errMsg: failureMessage(error) });
    }
    pending.current = false;
    screen.current.onLoading?.(false);
  }

  const overlaid = (question: Question) => {
    change({ loading: true });
    screen.current.onLoading?.(true);
    return load(question);
  };

  useReturnFromSignIn(drawn.errMsg, () => overlaid(asked.current));
  useEffect(
    () => () => {
      turn.current++;
    },
    [],
  );

  return {
    ...drawn,
    newest: () => now.current.rows,
    retry: () => load(asked.current),
    refresh: () => load({ page: 1, params: asked.current.params }),
    more() {
      const { complete, firstLoading, errMsg, nextPage } = now.current;
      if (pending.current || complete || firstLoading || errMsg) return;
      load({ page: nextPage, params: asked.current.params });
    },
    reload(params?: Params) {
      if (params?.clearData) change({ rows: [], complete: false });
      return overlaid({ page: 1, params });
    },
    setRows: (rows: Row[]) => change({ rows: [...rows] }),
    redraw: () => change({ rows: [...now.current.rows] }),
  };
}
