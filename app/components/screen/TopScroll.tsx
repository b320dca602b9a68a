import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';

interface Props {
  /** So many points down the way back to the top is offered. */
  from?: number;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A long page that leads back to its top. */
export function TopScroll({ from = 0, contentStyle, children }: Props) {
  const page = useRef<ScrollView>(null);
  const [below, setBelow] = useState(false);
  return (
    <View style={s.uf1}>
      <ScrollView
        ref={page}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setBelow(nativeEvent.contentOffset.y > from)}
        contentContainerStyle={contentStyle}
      >
        {children}
      </ScrollView>
      {below && (
        <Button
          accessibilityLabel="回到顶部"
          onPress={() => page.current?.scrollTo({ y: 0, animated: true })}
          style={[
            s.upa,
            s.right(16),
            s.bottom(15),
            s.w(42),
            s.h(42),
            s.radiusA(21),
            s.uac,
            s.ujc,
            s.bgColor('#fff'),
            { boxShadow: '0 2px 10px rgba(0, 0, 0, .14)' },
          ]}
        >
          <IconSvg type="top" width={20} height={20} />
        </Button>
      )}
    </View>
  );
}
