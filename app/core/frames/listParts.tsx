import { memo, type ReactElement } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Text } from '../controls/Text';
import { ActivityIndicator } from '../kit';
import { palette } from '../palette';
import { ErrorBoundary } from './ErrorBoundary';

const grey = [s.fSize(13), s.color(palette.muted)];

export const NoRows = ({ width, height }: { width: number; height: number }) => (
  <View style={[s.w_(width), s.h_(height), s.uac, s.ujc]}>
    <Text style={grey}>没有数据</Text>
  </View>
);

export const End = ({ complete }: { complete: boolean }) => (
  <View style={[s.ptb(12), s.udr, s.uac, s.ujc]}>
    {!complete && <ActivityIndicator size="small" />}
    <Text style={[grey, s.ml(6)]}>{complete ? '没有更多了' : '正在加载'}</Text>
  </View>
);

export type RenderRow = (row: unknown, index: number) => ReactElement | null;

interface RowProps {
  row: unknown;
  index: number;
  draw: RenderRow;
}

const Content = ({ row, index, draw }: RowProps) => draw(row, index);

const BrokenRow = () => <Text style={[grey, s.pa(16), s.utxc]}>该条数据有误，无法显示</Text>;

/**
 * Only rendered again if its list changes, not while scrolling. A row that fails to render doesn't affect
 * the others.
 */
export const MemoRow = memo((props: RowProps) => (
  <ErrorBoundary resetKey={props.row} fallback={<BrokenRow />}>
    <Content {...props} />
  </ErrorBoundary>
));
