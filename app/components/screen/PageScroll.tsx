import type { Ref } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { ScrollingContext, useScrolling } from './scrolling';

/** Whatever scrolls as a whole: its long parts are drawn where the user comes near. */
export function PageScroll({
  onScroll,
  ...props
}: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const scrolling = useScrolling();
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
      />
    </ScrollingContext>
  );
}
