import { useLayoutEffect, useRef } from 'react';
import { type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { ActivityIndicator } from '../kit';
import { type Area, blockImpatientTap } from '../kit/SecondTap';
import { palette } from '../palette';

/** When it disappears, other content appears, maybe where the user has just tapped. */
function Loading({ style }: { style: StyleProp<ViewStyle> }) {
  const view = useRef<ViewInstance>(null);
  const area = useRef<Area>(undefined);
  useLayoutEffect(() => {
    // A quick answer comes before `onLayout`.
    view.current?.measureInWindow((x, y, width, height) => {
      area.current = { x, y, width, height };
    });
    return () => blockImpatientTap(area.current);
  }, []);
  return (
    <View ref={view} style={[style, s.uac, s.ujc]}>
      <ActivityIndicator size="large" />
    </View>
  );
}

export const Spinner = () => <Loading style={s.uf1} />;

/** Covers a part of the page, so that nothing is pressed there while it changes. */
export const Overlay = () => <Loading style={[s.upa, s.w100, s.h100, s.zindex(9)]} />;

/** Why loading failed. A tap anywhere on it tries again. */
export const Retry = ({ message, load }: { message: string; load?: () => unknown }) => (
  <Button style={[s.uf1, s.uac, s.ujc, s.pa(24)]} onPress={load}>
    <IconSvg type="new_toast_icon" width={40} height={40} newfill={palette.idle} />
    <Text style={[s.mt(12), s.fSize(15), s.lh(22), s.color(palette.body), s.utxc]}>{message}</Text>
    {load && <Text style={[s.mt(8), s.fSize(13), s.color(palette.accent)]}>点击重试</Text>}
  </Button>
);
