import { type ReactElement, type ReactNode, useCallback, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { List, type ListRef } from '../../core/frames/List';
import { rowKeys } from '../../core/frames/rowKeys';
import { useOnChange } from '../../core/frames/useOnChange';
import type { PageOf } from '../../core/frames/usePages';

import { type Emptiness, EmptyData } from '../EmptyData';
import type { Terms } from './list/criteria';
import { ListHead, type ListHeadOptions } from './list/ListHead';
import { type Batch, useBatch } from './list/useBatch';
import { useTerms } from './list/useTerms';
import { Page, type PageProps } from './Page';
import { ReloadContext } from './reload';
import { ScrollingContext, useScrolling } from './scrolling';
import { useOnReturn } from './useOnReturn';

export interface ListProps<Row, Answer = unknown>
  extends ListHeadOptions,
    Pick<PageProps, 'right' | 'onBack'> {
  /** Omit it if the list is a part of another page. */
  title?: string;
  load: (terms: Terms, pageNo: number) => Promise<PageOf<Row>>;
  /** `change` updates the row without loading the list. */
  row: (row: Row, index: number, change: (changes: Partial<Row>) => void) => ReactElement | null;
  /** The key of a row. Default: its `id`. */
  keyOf?: (row: Row) => unknown;
  /** The picture and the text for an empty list. `emptyText` replaces the text. */
  empty: Emptiness;
  emptyText?: string | ((terms: Terms) => string | undefined);
  /** "focus": loads again whenever the user comes back, for lists that other pages change. */
  reloadOn?: 'show' | 'focus';
  /**
   * Above the rows. A function gets everything that came with the rows, for instance totals, then the texts
   * of the filters by their terms, and the terms of the request.
   */
  header?:
    | ReactNode
    | ((answer: Answer, filterTexts: Record<string, string>, terms: Terms) => ReactNode);
  footer?: (rows: Row[]) => ReactNode;
  /** Ticks and actions for several rows. A function can offer them for some terms only. */
  batch?: Batch<Row> | ((terms: Terms) => Batch<Row> | undefined);
  /** Replaces all other terms. The filters are hidden meanwhile, but keep their values. */
  fixedTerms?: Terms;
  /**
   * Shows these rows instead of the list, for instance the selected ones. The list keeps its scroll
   * position.
   */
  onlyRows?: Row[];
  onScroll?: (offset: number) => void;
  /** Called when the user pulls the list down to reload it. */
  onRefresh?: () => void;
  /** Called whenever the list was loaded from its first page. */
  onFresh?: (page: PageOf<Row>) => void;
}

const idOf = (row: unknown) => (row as { id?: unknown } | null)?.id ?? row;

/**
 * A page with a list. Users filter it with tabs, a search box, a bar and a drawer. `Answer` is the type of
 * what came with the rows, if a header needs it.
 */
export function ListScreen<Row, Answer = unknown>(props: ListProps<Row, Answer>) {
  const { title, right, onBack, fixedTerms, onlyRows, load, row, keyOf, empty, emptyText } = props;
  const { reloadOn = 'show', header, footer, onScroll, onRefresh, onFresh } = props;
  const listRef = useRef<ListRef<Row>>(null);
  const list = useTerms(props);
  const scrolling = useScrolling();
  const terms = fixedTerms ?? list.terms;
  const batchOptions = typeof props.batch === 'function' ? props.batch(terms) : props.batch;
  const batch = useBatch(batchOptions, keyOf ?? idOf);
  const termsText = JSON.stringify(terms);

  useOnChange([termsText], () => {
    listRef.current?.scrollToBegin();
    listRef.current?.reload(terms);
  });
  const reload = useCallback(async () => {
    await listRef.current?.renew();
  }, []);
  useOnReturn(reloadOn === 'focus' ? reload : undefined);

  async function getData(pageNo: number, _size: number, requestedTerms: Terms) {
    if (pageNo === 1) list.updateDates();
    const allTerms = await list.addDefaults(requestedTerms);
    const page = await load({ ...list.emptyTerms, ...allTerms }, pageNo);
    // Filter options are loaded after the first rows, which don't wait for them.
    list.prepare(allTerms);
    return page;
  }
  function change(changed: Row, changes: Partial<Row>) {
    const isChanged = (other: Row) => (keyOf ?? idOf)(other) === (keyOf ?? idOf)(changed);
    const rows = listRef.current?.getListData() ?? [];
    listRef.current?.setListData(
      rows.map(other => (isChanged(other) ? { ...other, ...changes } : other)),
    );
  }
  const renderRow = (item: Row, index: number) => (
    <ScrollingContext value={scrolling.of(rowKeys([item], keyOf)[0])}>
      {batch.withTick(
        item,
        index,
        row(item, index, changes => change(item, changes)),
      )}
    </ScrollingContext>
  );

  const content = (
    <>
      <View style={[s.zindex(8), fixedTerms && { display: 'none' }]}>
        <ListHead of={props} list={list} />
      </View>
      {typeof header !== 'function' && header}
      <ReloadContext value={reload}>
        <List<Row>
          ref={listRef}
          getData={getData}
          renderItem={renderRow}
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
              ? answer => header(answer as Answer, list.answerTexts(), terms)
              : undefined
          }
          cover={
            onlyRows && (
              <FlatList
                data={onlyRows}
                keyExtractor={item => `${(keyOf ?? idOf)(item)}`}
                renderItem={({ item, index }) => renderRow(item, index)}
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
    <View style={s.uf1}>{content}</View>
  ) : (
    <Page title={title} right={right} onBack={onBack}>
      {content}
    </Page>
  );
}
