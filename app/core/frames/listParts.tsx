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

export type Draw = (row: unknown, index: number) => ReactElement | null;

interface RowProps {
  row: unknown;
  index: number;
  draw: Draw;
}

const Content = ({ row, index, draw }: RowProps) => draw(row, index);

const Broken = () => <Text style={[grey, s.pa(16), s.utxc]}>该条数据有误，无法显示</Text>;

/**
 * Drawn again only when its list changes, not at every step of scrolling. A record that can't be
 * drawn leaves the others standing.
 */
export const DrawnRow = memo((props: RowProps) => (
  <ErrorBoundary resetKey={props.row} fallback={<Broken />}>
    <Content {...props} />
  </ErrorBoundary>
));
