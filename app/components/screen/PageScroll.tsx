import { type RefObject, useCallback, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { useScrollBottomFill } from '../../core/kit/AboveSystemBar';
import { type MeasurablePart, reveal } from '../../core/kit/reveal';
import { ScrollingContext, useScrolling } from './scrolling';
import { RevealContext } from './scrollToFault';

/** The scrolling content of a page. Long `Lines` in it are only rendered near the visible area. */
export function PageScroll({
  ref,
  onScroll,
  style,
  contentContainerStyle,
  ...props
}: ScrollViewProps & { ref?: RefObject<ScrollViewInstance | null> }) {
  const ownRef = useRef<ScrollViewInstance>(null);
  const scrollView = ref ?? ownRef;
  const scrollTo = useCallback(
    (part: MeasurablePart) => reveal(scrollView.current, part),
    [scrollView],
  );
  const scrolling = useScrolling();
  const { fillStyle, endStyle } = useScrollBottomFill(contentContainerStyle);
  return (
    <RevealContext value={scrollTo}>
      <ScrollingContext value={scrolling.of()}>
        <ScrollView
          ref={scrollView}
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
