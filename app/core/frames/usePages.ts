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
  /** When the first page came. */
  since?: Date;
}

const pageSize = 10;

function check({ list, total, totalPage }: Partial<PageOf<unknown>>) {
  if (!list) throw new Error('getData方法没有返回list字段');
  if (total == null && totalPage == null) throw new Error('getData方法没有返回total字段');
}

function added<Row>(before: Rows<Row>, page: number, answer: PageOf<Row>): Rows<Row> {
  const { list, total, totalPage } = answer;
  const first = page === 1;
  const rows = first ? list : [...before.rows, ...list];
  const all = total == null ? page >= Number(totalPage) : rows.length >= Number(total);
  return {
    rows,
    nextPage: page + 1,
    // An empty page ends the list, whatever total the back end counts.
    complete: all || !list.length,
    firstLoading: false,
    loading: false,
    errMsg: '',
    since: first ? new Date() : before.since,
  };
}

/**
 * Rows that arrive page by page. Only the newest question's answer counts, and a retry asks exactly
 * what failed.
 */
export function usePages<Row>(getData: LoadPage<Row>, onLoading?: (loading: boolean) => void) {
  const { drawn, now, change } = useRecord<Rows<Row>>({
    rows: [],
    nextPage: 1,
    complete: false,
    firstLoading: true,
    loading: false,
    errMsg: '',
  });
  const screen = useCurrent({ getData, onLoading });
  const turn = useRef(0);
  const pending = useRef(false);
  const asked = useRef<Question>({ page: 1 });

  async function load(question: Question) {
    const mine = ++turn.current;
    asked.current = question;
    pending.current = true;
    const { page, params = {} } = question;
    try {
      const answer = await screen.current.getData(page, pageSize, params);
      if (mine !== turn.current) return;
      check(answer);
      change(added(now.current, page, answer));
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
