import type { ReactNode, RefObject } from 'react';
import { type ScrollViewInstance, type ScrollViewProps, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { PageScroll } from './PageScroll';

interface Props extends ScrollViewProps {
  ref?: RefObject<ScrollViewInstance | null>;
  /** Below the scrolling content, for instance the main button. */
  footer?: ReactNode;
}

/** The scrolling part of a page with text fields. */
export const KeyboardScroll = ({ footer, style, ...scroll }: Props) => (
  <View style={s.uf1}>
    <PageScroll style={[s.uf1, style]} {...scroll} />
    {footer}
  </View>
);
