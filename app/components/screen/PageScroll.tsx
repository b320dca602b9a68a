import type { Ref } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { useScrollGround } from '../../core/kit/BarRoom';
import { ScrollingContext, useScrolling } from './scrolling';

/** Whatever scrolls as a whole: its long parts are drawn where the user comes near. */
export function PageScroll({
  onScroll,
  style,
  contentContainerStyle,
  ...props
}: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const scrolling = useScrolling();
  const { ground, end } = useScrollGround(contentContainerStyle);
  return (
    <ScrollingContext value={scrolling.of()}>
      <ScrollView
        onScroll={event => {
          scrolling.onScroll();
          onScroll?.(event);
        }}
        scrollEventThrottle={50}
        keyboardShouldPersistTaps="handled"
        {...props}
        style={[style, ground]}
        contentContainerStyle={[contentContainerStyle, end]}
      />
    </ScrollingContext>
  );
}
