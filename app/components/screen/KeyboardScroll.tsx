import { type ReactNode, type RefObject, useRef } from 'react';
import { type ScrollViewInstance, type ScrollViewProps, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { reveal } from '../../core/kit/reveal';
import { PageScroll } from './PageScroll';
import { RevealContext } from './reveal';

interface Props extends ScrollViewProps {
  ref?: RefObject<ScrollViewInstance | null>;
  /** Stays below what scrolls: the main action. */
  footer?: ReactNode;
}

/** The part of a page that is typed into. */
export function KeyboardScroll({ ref, footer, style, ...scroll }: Props) {
  const own = useRef<ScrollViewInstance>(null);
  const page = ref ?? own;
  return (
    <View style={s.uf1}>
      <RevealContext value={part => reveal(page.current, part)}>
        <PageScroll ref={page} style={[s.uf1, style]} {...scroll} />
      </RevealContext>
      {footer}
    </View>
  );
}
