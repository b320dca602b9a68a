import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { isWeb } from '../../core/PlatformFlags';

const actionWidth = s.w(72).width;

interface Props {
  /** Buttons behind the right end of the row. */
  actions: { label: string; colour: string; run: () => unknown }[];
  children: ReactNode;
}

export function SwipeRow({ actions, children }: Props) {
  const row = useRef<ScrollViewInstance>(null);
  const [width, setWidth] = useState(s.winw);
  return (
    <ScrollView
      ref={row}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      snapToOffsets={[0, actions.length * actionWidth]}
      decelerationRate="fast"
      // Browsers don't support offsets. With paging they stop where a child begins.
      pagingEnabled={isWeb}
      // One point more than measured, because otherwise a thin line of the actions is visible.
      onLayout={({ nativeEvent }) => setWidth(Math.floor(nativeEvent.layout.width) + 1)}
    >
      <View style={s.w_(width)}>{children}</View>
      <View style={[s.udr, { flexGrow: 1 }]}>
        {actions.map(({ label, colour, run }) => (
          <Button
            key={label}
            onPress={() => {
              row.current?.scrollTo({ x: 0 });
              return run();
            }}
            style={[s.w_(actionWidth), s.uac, s.ujc, s.bgColor(colour)]}
          >
            <Text style={[s.fSize(13), s.color('#fff')]}>{label}</Text>
          </Button>
        ))}
      </View>
    </ScrollView>
  );
}
