import { type ReactNode, useRef, useState } from 'react';
import { type ScrollViewInstance, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { ToTop, toTopSpace } from '../../core/frames/ToTop';
import { PageScroll } from './PageScroll';

interface Props {
  /** The scroll offset in points after which the button appears. */
  from?: number;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The content of a long page, with a button that leads back to the top. */
export function TopScroll({ from = 0, contentStyle, children }: Props) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const [isScrolled, setIsScrolled] = useState(false);
  return (
    <View style={s.uf1}>
      <PageScroll
        ref={scrollView}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setIsScrolled(nativeEvent.contentOffset.y > from)}
        contentContainerStyle={[contentStyle, isScrolled && toTopSpace]}
      >
        {children}
      </PageScroll>
      {isScrolled && (
        <ToTop onPress={() => scrollView.current?.scrollTo({ y: 0, animated: true })} />
      )}
    </View>
  );
}
