import dayjs from 'dayjs';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useCallback,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  FlatList,
  type FlatListInstance,
  type FlatListProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { useScrollBottomFill } from '../kit/AboveSystemBar';
import type { Params } from '../NavigationService';
import { End, MemoRow, NoRows, type RenderRow } from './listParts';
import { Overlay, Retry } from './loadStates';
import { PullToRefresh } from './PullToRefresh';
import { rowKeys } from './rowKeys';
import { ToTop, toTopSpace } from './ToTop';
import { useKeyboardHeight } from './useKeyboardHeight';
import { useLatest } from './useLatest';
import { useNearEnd } from './useNearEnd';
import { type LoadPage, type PageOf, usePages } from './usePages';

export interface ListRef<Row = unknown> {
  /** Loads the list from its first page. Further pages are loaded with the same params. */
  reload(params?: Params): Promise<void>;
  /** Loads the shown rows again, with the same params. */
  renew(): Promise<void>;
  scrollToBegin(): void;
  forceUpdate(): void;
  getListData(): Row[];
  setListData(rows: Row[]): void;
}

interface Props<Row>
  extends Omit<
    FlatListProps<Row>,
    | 'data'
    | 'renderItem'
    | 'keyExtractor'
    | 'onScroll'
    | 'onRefresh'
    | 'style'
    | 'contentContainerStyle'
  > {
  getData: LoadPage<Row>;
  renderItem: (row: Row, index: number, redraw: () => void, rows: Row[]) => ReactElement | null;
  /** The key of a row. Default: its `id`, or else its content. */
  keyOf?: (row: Row) => unknown;
  emptyData?: (size: { width: number; height: number }) => ReactElement | null;
  /** Above the rows. Gets what came with the first page. */
  header?: (answer: unknown) => ReactNode;
  /** Covers the rows for a while; they keep their scroll position. */
  cover?: ReactNode;
  /** Below the rows, and also shown when these fail to load. */
  footer?: (rows: Row[], redraw: () => void, setRows: (rows: Row[]) => void) => ReactNode;
  onScroll?: (offset: number) => void;
  /** The scroll offset after which a button leads back to the top. Default: two window heights. */
  topFrom?: number;
  onRefresh?: () => void;
  loadingCallBack?: (loading: boolean) => void;
  onFresh?: (page: PageOf<Row>) => void;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  noKeyBoardHeight?: boolean;
  ref?: Ref<ListRef<Row>>;
}

/** The size of an empty list until it is measured. */
const estimatedSize = { width: s.winw, height: s.winh };

/** Invisible and not focusable, but with the same scroll position. */
const invisible = [s.opacity(0), { visibility: 'hidden' } as ViewStyle];

/**
 * A list of any length, which is loaded page by page. The screen starts it with `reload`. Only rows near
 * the visible part are rendered.
 */
export function List<Row>(props: Props<Row>) {
  const { getData, renderItem, emptyData = NoRows, onScroll } = props;
  const { header, cover, footer } = props;
  const { keyOf, loadingCallBack, onFresh, onRefresh, contentStyle, style, ...others } = props;
  const { noKeyBoardHeight, topFrom, ref, ...rest } = others;
  const pages = usePages(getData, { onLoading: loadingCallBack, onFresh });
  const { rows, complete, errMsg, loadedAt, answer, isOutdated } = pages;
  const latestPages = useLatest(pages);
  const keys = useMemo(() => rowKeys(rows, keyOf), [rows, keyOf]);
  const { measurements, update: updateMeasurements } = useNearEnd(rows, pages.more);
  const list = useRef<FlatListInstance>(null);
  const [size, setSize] = useState(estimatedSize);
  const [refreshing, setRefreshing] = useState(false);
  const [scrolled, setScrolled] = useState<'no' | 'some' | 'far'>('no');
  const keyboardHeight = useKeyboardHeight();
  const contentStyles = [contentStyle, scrolled !== 'no' && toTopSpace];
  const { fillStyle, endStyle, barHeight } = useScrollBottomFill(contentStyles);

  const renderRow = useCallback(
    (row: Row, index: number) => renderItem(row, index, latestPages.current.redraw, rows),
    [renderItem, rows, latestPages],
  );
  const renderListItem = useCallback(
    ({ item, index }: { item: Row; index: number }) => {
      measurements.lastRendered = Math.max(measurements.lastRendered, index);
      return <MemoRow row={item} index={index} draw={renderRow as RenderRow} />;
    },
    [renderRow, measurements],
  );

  // If the list is already at its beginning, scrolling would only make browsers lay out the whole page.
  const scrollToBegin = () => scrolled !== 'no' && list.current?.scrollToOffset({ offset: 0 });
  useImperativeHandle(ref, () => ({
    reload: pages.reload,
    renew: pages.renew,
    scrollToBegin,
    forceUpdate: pages.redraw,
    getListData: pages.newest,
    setListData: pages.setRows,
  }));

  async function refresh() {
    setRefreshing(true);
    onRefresh?.();
    await pages.refresh();
    setRefreshing(false);
  }

  const isLoading = pages.firstLoading || pages.loading;
  return (
    <View style={s.uf1}>
      {isLoading && <Overlay />}
      {header && loadedAt && !errMsg && (
        <View style={isOutdated && invisible}>{header(answer)}</View>
      )}
      <View style={s.uf1}>
        <FlatList
          testID="rows"
          keyboardShouldPersistTaps="handled"
          keyExtractor={(_, index) => keys[index] ?? ''}
          initialNumToRender={10}
          // A few rows at a time keep the scrolling smooth on old phones.
          maxToRenderPerBatch={2}
          updateCellsBatchingPeriod={16}
          windowSize={5}
          {...rest}
          ref={list}
          data={rows}
          renderItem={renderListItem}
          ListEmptyComponent={
            (!isLoading && emptyData({ ...size, height: size.height - barHeight })) || undefined
          }
          ListFooterComponent={
            rows.length && (!complete || pages.nextPage > 2) ? (
              <End complete={complete} />
            ) : undefined
          }
          refreshControl={
            <PullToRefresh
              refreshing={refreshing}
              onRefresh={refresh}
              title={loadedAt && `上次刷新 ${dayjs(loadedAt).format('HH:mm')}`}
            />
          }
          onScroll={({ nativeEvent }) => {
            const offset = nativeEvent.contentOffset.y;
            updateMeasurements({ offset });
            const topOffset = topFrom ?? 2 * size.height;
            setScrolled(offset > topOffset ? 'far' : offset > 0 ? 'some' : 'no');
            if (rows.length) onScroll?.(offset);
          }}
          scrollEventThrottle={16}
          onContentSizeChange={(_, content) => updateMeasurements({ content })}
          onLayout={({ nativeEvent: { layout } }) => {
            setSize(layout);
            updateMeasurements({ window: layout.height });
          }}
          style={[
            s.uf1,
            style,
            fillStyle,
            (pages.firstLoading || isOutdated || errMsg) && invisible,
          ]}
          contentContainerStyle={[contentStyles, endStyle]}
        />
        {scrolled === 'far' && !errMsg && <ToTop onPress={scrollToBegin} />}
        {!!errMsg && (
          <View style={StyleSheet.absoluteFill}>
            <Retry message={errMsg} load={pages.retry} />
          </View>
        )}
        {cover && <View style={[StyleSheet.absoluteFill, s.bgColor('#F5F6F8')]}>{cover}</View>}
      </View>
      {footer?.(errMsg ? [] : rows, pages.redraw, pages.setRows)}
      {keyboardHeight > 0 && !noKeyBoardHeight && <View style={s.h(keyboardHeight)} />}
    </View>
  );
}
