import { type ReactNode, useRef, useState } from 'react';
import { type ScrollViewInstance, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { ToTop, toTopSpace } from '../../core/frames/ToTop';
import { PageScroll } from './PageScroll';

interface Props {
  /** After so many points a button leads back to the top. */
  from?: number;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A long page that leads back to its top. */
export function TopScroll({ from = 0, contentStyle, children }: Props) {
  const page = useRef<ScrollViewInstance>(null);
  const [below, setBelow] = useState(false);
  return (
    <View style={s.uf1}>
      <PageScroll
        ref={page}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setBelow(nativeEvent.contentOffset.y > from)}
        contentContainerStyle={[contentStyle, below && toTopSpace]}
      >
        {children}
      </PageScroll>
      {below && <ToTop onPress={() => page.current?.scrollTo({ y: 0, animated: true })} />}
    </View>
  );
}
