import { type RefObject, useCallback, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { useScrollGround } from '../../core/kit/BarRoom';
import { type MeasurablePart, reveal } from '../../core/kit/reveal';
import { RevealContext } from './reveal';
import { ScrollingContext, useScrolling } from './scrolling';

/** Whatever scrolls as a whole: its long parts are drawn where the user comes near. */
export function PageScroll({
  ref,
  onScroll,
  style,
  contentContainerStyle,
  ...props
}: ScrollViewProps & { ref?: RefObject<ScrollViewInstance | null> }) {
  const own = useRef<ScrollViewInstance>(null);
  const page = ref ?? own;
  const show = useCallback((part: MeasurablePart) => reveal(page.current, part), [page]);
  const scrolling = useScrolling();
  const { ground, end } = useScrollGround(contentContainerStyle);
  return (
    <RevealContext value={show}>
      <ScrollingContext value={scrolling.of()}>
        <ScrollView
          ref={page}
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
    </RevealContext>
  );
}
