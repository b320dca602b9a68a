import { type ReactElement, type ReactNode, useCallback, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { List, type ListRef } from '../../core/frames/List';
import { rowKeys } from '../../core/frames/rowKeys';
import { useOnChange } from '../../core/frames/useOnChange';
import type { PageOf } from '../../core/frames/usePages';

import { type Emptiness, EmptyData } from '../EmptyData';
import type { Terms } from './list/criteria';
import { type HeadOf, ListHead } from './list/ListHead';
import { type Batch, useBatch } from './list/useBatch';
import { useTerms } from './list/useTerms';
import { Page, type PageProps } from './Page';
import { ReloadContext } from './reload';
import { ScrollingContext, useScrolling } from './scrolling';
import { useOnReturn } from './useOnReturn';

export interface ListProps<Row, Told = unknown>
  extends HeadOf,
    Pick<PageProps, 'right' | 'onBack'> {
  /** Without it the list is a part of another page: one of its tabs. */
  title?: string;
  load: (terms: Terms, pageNo: number) => Promise<PageOf<Row>>;
  /** `change` shows what has become of the row, without a load. */
  row: (row: Row, index: number, change: (changes: Partial<Row>) => void) => ReactElement | null;
  /** What tells the rows apart, where they have no `id`. */
  keyOf?: (row: Row) => unknown;
  /** Names the drawing of the empty page, and what it says unless `emptyText` does. */
  empty: Emptiness;
  emptyText?: string | ((terms: Terms) => string | undefined);
  /** Loads again whenever the user comes back to it, for lists that other pages change. */
  reloadOn?: 'show' | 'focus';
  /**
   * Above the rows; as a function it is given all that came with them, totals and balances, what
   * each criterion shows, by its term, and what the list is asked with.
   */
  header?: ReactNode | ((answer: Told, shown: Record<string, string>, terms: Terms) => ReactNode);
  footer?: (rows: Row[]) => ReactNode;
  /** Rows can be ticked, and something done with those that are; as a function, under some tabs alone. */
  batch?: Batch<Row> | ((terms: Terms) => Batch<Row> | undefined);
  /** While these are given, the list is asked with them alone; its own filters are hidden, and kept. */
  fixedTerms?: Terms;
  /** While these are given, they alone are shown: the picked rows. The list keeps its place. */
  onlyRows?: Row[];
  onScroll?: (offset: number) => void;
  /** The user has pulled it down for the newest rows. */
  onRefresh?: () => void;
  /** Called whenever the list was loaded anew, from its first page. */
  onFresh?: (page: PageOf<Row>) => void;
}

const idOf = (row: unknown) => (row as { id?: unknown } | null)?.id ?? row;

/**
 * A page with a list that the user narrows by tabs, a search, quick choices and a drawer. Where something
 * stands above the rows, `Told` is all that came with them.
 */
export function ListScreen<Row, Told = unknown>(props: ListProps<Row, Told>) {
  const { title, right, onBack, fixedTerms, onlyRows, load, row, keyOf, empty, emptyText } = props;
  const { reloadOn = 'show', header, footer, onScroll, onRefresh, onFresh } = props;
  const frame = useRef<ListRef<Row>>(null);
  const list = useTerms(props);
  const scrolling = useScrolling();
  const terms = fixedTerms ?? list.terms;
  const worked = typeof props.batch === 'function' ? props.batch(terms) : props.batch;
  const batch = useBatch(worked, keyOf ?? idOf);
  const question = JSON.stringify(terms);

  useOnChange([question], () => {
    frame.current?.scrollToBegin();
    frame.current?.reload(terms);
  });
  const reload = useCallback(async () => {
    await frame.current?.renew();
  }, []);
  useOnReturn(reloadOn === 'focus' ? reload : undefined);

  async function getData(pageNo: number, _size: number, asked: Terms) {
    if (pageNo === 1) list.updateDates();
    const complete = await list.complete(asked);
    const page = await load({ ...list.emptyAnswers, ...complete }, pageNo);
    // Filter options are loaded after the first rows, which don't wait for them.
    list.prepare(complete);
    return page;
  }
  function change(changed: Row, changes: Partial<Row>) {
    const isChanged = (known: Row) => (keyOf ?? idOf)(known) === (keyOf ?? idOf)(changed);
    const rows = frame.current?.getListData() ?? [];
    frame.current?.setListData(
      rows.map(known => (isChanged(known) ? { ...known, ...changes } : known)),
    );
  }
  const draw = (one: Row, index: number) => (
    <ScrollingContext value={scrolling.of(rowKeys([one], keyOf)[0])}>
      {batch.before(
        one,
        index,
        row(one, index, changes => change(one, changes)),
      )}
    </ScrollingContext>
  );

  const body = (
    <>
      <View style={[s.zindex(8), fixedTerms && { display: 'none' }]}>
        <ListHead of={props} list={list} />
      </View>
      {typeof header !== 'function' && header}
      <ReloadContext value={reload}>
        <List<Row>
          ref={frame}
          getData={getData}
          renderItem={draw}
          keyOf={keyOf}
          emptyData={size => (
            <EmptyData
              type={empty}
              title={typeof emptyText === 'function' ? emptyText(terms) : emptyText}
              style={[s.w_(size.width), s.h_(size.height), s.bgColor('transparent')]}
            />
          )}
          contentStyle={s.pb(12)}
          header={
            typeof header === 'function'
              ? answer => header(answer as Told, list.shown(), terms)
              : undefined
          }
          cover={
            onlyRows && (
              <FlatList
                data={onlyRows}
                keyExtractor={one => `${(keyOf ?? idOf)(one)}`}
                renderItem={({ item, index }) => draw(item, index)}
                onScroll={scrolling.onScroll}
                contentContainerStyle={s.pb(12)}
              />
            )
          }
          footer={rows => (
            <>
              {footer?.(rows)}
              {batch.bar(onlyRows ?? rows)}
            </>
          )}
          onScroll={offset => {
            scrolling.onScroll();
            onScroll?.(offset);
          }}
          onRefresh={onRefresh}
          onFresh={page => {
            batch.keep(page.list);
            onFresh?.(page);
          }}
        />
      </ReloadContext>
    </>
  );
  return title === undefined ? (
    <View style={s.uf1}>{body}</View>
  ) : (
    <Page title={title} right={right} onBack={onBack}>
      {body}
    </Page>
  );
}
