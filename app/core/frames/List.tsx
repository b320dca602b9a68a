import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { FlatList, type FlatListProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Text } from '../controls/Text';
import { ActivityIndicator } from '../kit';
import type { Params } from '../NavigationService';
import { PullToRefresh } from './PullToRefresh';
import { Overlay, Retry } from './parts';
import { useKeyboardHeight } from './useKeyboardHeight';
import { type LoadPage, usePages } from './usePages';

export interface ListRef<Row = unknown> {
  /** From the first page on, with these terms for all its pages. */
  reload(params?: Params): Promise<void>;
  scrollToBegin(): void;
  forceUpdate(): void;
  getListData(): Row[];
  setListData(rows: Row[]): void;
}

interface Props<Row>
  extends Omit<
    FlatListProps<Row>,
    'data' | 'renderItem' | 'onScroll' | 'onRefresh' | 'style' | 'contentContainerStyle'
  > {
  getData: LoadPage<Row>;
  renderItem: (row: Row, index: number, redraw: () => void, rows: Row[]) => ReactElement | null;
  emptyData?: (size: { width: number; height: number }) => ReactElement | null;
  footer?: (rows: Row[], redraw: () => void, setRows: (rows: Row[]) => void) => ReactNode;
  onScroll?: (offset: number) => void;
  onRefresh?: () => void;
  loadingCallBack?: (loading: boolean) => void;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  noKeyBoardHeight?: boolean;
  ref?: Ref<ListRef<Row>>;
}

const NoRows = ({ width, height }: { width: number; height: number }) => (
  <View style={[s.w_(width), s.h_(height), s.uac, s.ujc]}>
    <Text style={[s.fSize(14), s.color('#86909C')]}>没有数据</Text>
  </View>
);

const More = () => (
  <View style={[s.ptb(12), s.uac]}>
    <ActivityIndicator size="small" />
  </View>
);

/**
 * Rows of any number, page by page. The screen starts it with `reload`; only rows near the window
 * are drawn.
 */
export function List<Row>(props: Props<Row>) {
  const { getData, renderItem, emptyData = NoRows, footer, onScroll, onRefresh } = props;
  const { loadingCallBack, contentStyle, style, noKeyBoardHeight, ref, ...rest } = props;
  const pages = usePages(getData, loadingCallBack);
  const { rows, redraw, setRows } = pages;
  const list = useRef<FlatList<Row>>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [refreshing, setRefreshing] = useState(false);
  const keyboardHeight = useKeyboardHeight();

  useImperativeHandle(ref, () => ({
    reload: pages.reload,
    scrollToBegin: () => list.current?.scrollToOffset({ offset: 0 }),
    forceUpdate: redraw,
    getListData: () => rows,
    setListData: setRows,
  }));

  async function refresh() {
    setRefreshing(true);
    onRefresh?.();
    await pages.refresh();
    setRefreshing(false);
  }

  const covered = pages.firstLoading || pages.loading;
  if (pages.errMsg) {
    return (
      <View style={s.uf1}>
        <Retry message={pages.errMsg} load={pages.retry} />
        {covered && <Overlay />}
      </View>
    );
  }
  return (
    <View style={s.uf1}>
      {covered && <Overlay />}
      <FlatList
        testID="rows"
        keyboardShouldPersistTaps="handled"
        keyExtractor={(_, index) => String(index)}
        initialNumToRender={10}
        maxToRenderPerBatch={10}
        windowSize={5}
        onEndReachedThreshold={0.5}
        {...rest}
        ref={list}
        data={rows}
        extraData={renderItem}
        renderItem={({ item, index }) => renderItem(item, index, redraw, rows)}
        ListEmptyComponent={pages.firstLoading ? null : emptyData(size)}
        ListFooterComponent={rows.length && !pages.complete ? <More /> : null}
        refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={refresh} />}
        onEndReached={pages.more}
        onScroll={event => rows.length && onScroll?.(event.nativeEvent.contentOffset.y)}
        scrollEventThrottle={16}
        onLayout={event => setSize(event.nativeEvent.layout)}
        style={[s.uf1, style, pages.firstLoading && s.opacity(0)]}
        contentContainerStyle={contentStyle}
      />
      {footer?.(rows, redraw, setRows)}
      {keyboardHeight > 0 && !noKeyBoardHeight && <View style={s.h(keyboardHeight)} />}
    </View>
  );
}
