import { type ReactNode, useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Text } from '../controls/Text';
import { ActivityIndicator } from '../kit';
import { palette } from '../palette';

interface Props {
  refreshing: boolean;
  onRefresh: () => void;
  /** Below the spinner. */
  title?: string;
  /** The scroll view. Browsers have no pull-to-refresh inside a page. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const minPull = 64;

const isScrolled = (event: GestureResponderEvent) => {
  const frame = event.currentTarget as unknown as HTMLElement;
  return (frame.lastElementChild?.scrollTop ?? 0) > 0;
};

const touchY = (event: GestureResponderEvent) => event.nativeEvent.touches[0]?.pageY ?? 0;

export function PullToRefresh({ refreshing, onRefresh, title, children, style }: Props) {
  const start = useRef<number>(undefined);
  const [pulled, setPulled] = useState(0);
  const height = refreshing ? 44 : Math.min(pulled / 2, 60);
  return (
    <View
      style={style}
      onTouchStart={event => {
        start.current = isScrolled(event) ? undefined : touchY(event);
      }}
      onTouchMove={event => {
        if (start.current === undefined || isScrolled(event)) return;
        setPulled(Math.max(0, touchY(event) - start.current));
      }}
      onTouchEnd={() => {
        if (pulled > minPull && !refreshing) onRefresh();
        setPulled(0);
      }}
      onTouchCancel={() => setPulled(0)}
    >
      {height > 0 && (
        <View style={[s.h_(height), s.uac, s.ujc, s.uof]}>
          <ActivityIndicator size="small" />
          <Text style={[s.mt(4), s.fSize(11), s.color(palette.muted)]}>{title}</Text>
        </View>
      )}
      {children}
    </View>
  );
}
