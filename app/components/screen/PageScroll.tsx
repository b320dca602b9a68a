import { type RefObject, useCallback, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { useScrollBottomFill } from '../../core/kit/AboveSystemBar';
import { type MeasurablePart, reveal } from '../../core/kit/reveal';
import { ScrollingContext, useScrolling } from './scrolling';
import { RevealContext } from './scrollToFault';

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
  const { fillStyle, endStyle } = useScrollBottomFill(contentContainerStyle);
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
          style={[style, fillStyle]}
          contentContainerStyle={[contentContainerStyle, endStyle]}
        />
      </ScrollingContext>
    </RevealContext>
  );
}
