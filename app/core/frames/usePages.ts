import { useEffect, useRef } from 'react';
import type { Params } from '../NavigationService';
import { failureMessage, useReturnFromSignIn, waitsForSignIn } from './failure';
import { useLatest } from './useLatest';
import { useLatestState } from './useLatestState';

/** One page of rows, with the count of all rows or of all pages. */
export interface PageOf<Row> {
  list: Row[];
  total?: number;
  totalPage?: number;
  /** Whether another page follows, for back ends without a total, or if the app itself omits rows. */
  more?: boolean;
  /** The whole answer, for instance with totals. */
  answer?: unknown;
}

export type LoadPage<Row> = (
  page: number,
  pageSize: number,
  params: Params,
) => Promise<PageOf<Row>>;

interface PageRequest {
  page: number;
  /** The last page to load. Default: only `page`. */
  until?: number;
  params?: Params;
}

interface Rows<Row> {
  rows: Row[];
  nextPage: number;
  complete: boolean;
  firstLoading: boolean;
  loading: boolean;
  /** The rows belong to the previous request. The answer to the new one is still missing. */
  isOutdated: boolean;
  errMsg: string;
  /** When the first page was loaded, and its whole answer. */
  loadedAt?: Date;
  answer?: unknown;
}

interface Callbacks<Row> {
  onLoading?: (loading: boolean) => void;
  /** Called when the list is loaded again from the first page. */
  onFresh?: (page: PageOf<Row>) => void;
}

const pageSize = 10;

/** The largest number of pages that are loaded again together. */
const maxRenewedPages = 5;

function assertComplete({ list, total, totalPage, more }: Partial<PageOf<unknown>>) {
  if (!list) throw new Error('getData方法没有返回list字段');
  if ((total ?? totalPage ?? more) == null) throw new Error('getData方法没有返回total字段');
}

function withPage<Row>(previous: Row[], page: number, answer: PageOf<Row>) {
  const { list, total, totalPage, more } = answer;
  const rows = [...previous, ...list];
  const isLastPage = total == null ? page >= Number(totalPage) : rows.length >= Number(total);
  // An empty page is the last one, whatever total the back end reports.
  const complete = more === undefined ? isLastPage || !list.length : !more;
  return { rows, complete, nextPage: page + 1 };
}

/**
 * Loads rows page by page. Late answers to earlier requests are ignored. A retry repeats exactly the
 * request that failed.
 */
export function usePages<Row>(getData: LoadPage<Row>, { onLoading, onFresh }: Callbacks<Row> = {}) {
  const { state, latest, change } = useLatestState<Rows<Row>>({
    rows: [],
    nextPage: 1,
    complete: false,
    firstLoading: true,
    loading: false,
    isOutdated: false,
    errMsg: '',
  });
  const latestCallbacks = useLatest({ getData, onLoading, onFresh });
  const lastRequest = useRef(0);
  const isLoading = useRef(false);
  const latestRequest = useRef<PageRequest>({ page: 1 });

  async function load(request: PageRequest) {
    const requestNumber = ++lastRequest.current;
    latestRequest.current = request;
    isLoading.current = true;
    const { page, until = page, params = {} } = request;
    const isFirstPage = page === 1;
    let loaded = { rows: [] as Row[], nextPage: page, complete: false };
    let firstAnswer: PageOf<Row> | undefined;
    try {
      for (let hasMore = true; hasMore; ) {
        const answer = await latestCallbacks.current.getData(loaded.nextPage, pageSize, params);
        if (requestNumber !== lastRequest.current) return;
        assertComplete(answer);
        firstAnswer ??= answer;
        // Users may have changed the shown rows meanwhile.
        const previous = isFirstPage ? loaded.rows : latest.current.rows;
        loaded = withPage(previous, loaded.nextPage, answer);
        // If the app itself has left out every row of a page, the next page is loaded, too.
        hasMore = !loaded.complete && (loaded.nextPage <= until || !answer.list.length);
      }
      const firstPage = isFirstPage && firstAnswer && { ...firstAnswer, list: loaded.rows };
      change({
        ...loaded,
        ...(firstPage && { loadedAt: new Date(), answer: firstPage.answer }),
        firstLoading: false,
        loading: false,
        isOutdated: false,
        errMsg: '',
      });
      if (firstPage) latestCallbacks.current.onFresh?.(firstPage);
    } catch (error) {
      if (requestNumber !== lastRequest.current) return;
      change({ firstLoading: false, loading: false, errMsg: failureMessage(error) });
    }
    isLoading.current = false;
    latestCallbacks.current.onLoading?.(false);
  }

  const loadWithOverlay = (request: PageRequest, isOutdated = latest.current.isOutdated) => {
    // At first there is already a spinner. Rendering it again would only delay the request.
    if (!latest.current.firstLoading) change({ loading: true, isOutdated });
    latestCallbacks.current.onLoading?.(true);
    return load(request);
  };

  useReturnFromSignIn(state.errMsg, () => loadWithOverlay(latestRequest.current));
  useEffect(
    () => () => {
      lastRequest.current++;
    },
    [],
  );

  return {
    ...state,
    newest: () => latest.current.rows,
    retry: () => load(latestRequest.current),
    refresh: () => load({ page: 1, params: latestRequest.current.params }),
    more() {
      const { complete, firstLoading, errMsg, nextPage } = latest.current;
      if (isLoading.current || complete || firstLoading || errMsg) return;
      load({ page: nextPage, params: latestRequest.current.params });
    },
    reload(params?: Params) {
      if (params?.clearData) change({ rows: [], complete: false });
      const hasSameParams = JSON.stringify(params) === JSON.stringify(latestRequest.current.params);
      return loadWithOverlay({ page: 1, params }, latest.current.isOutdated || !hasSameParams);
    },
    /** Loads all shown rows again. The scroll position stays. */
    async renew() {
      if (waitsForSignIn(latest.current.errMsg)) return;
      await loadWithOverlay({
        page: 1,
        until: Math.min(latest.current.nextPage - 1, maxRenewedPages),
        params: latestRequest.current.params,
      });
    },
    setRows: (rows: Row[]) => change({ rows: [...rows] }),
    redraw: () => change({ rows: [...latest.current.rows] }),
  };
}
