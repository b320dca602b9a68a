import type { ReactNode, RefObject } from 'react';
import { type ScrollViewInstance, type ScrollViewProps, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { PageScroll } from './PageScroll';

interface Props extends ScrollViewProps {
  ref?: RefObject<ScrollViewInstance | null>;
  /** Stays below what scrolls: the main action. */
  footer?: ReactNode;
}

/** The part of a page that is typed into. */
export const KeyboardScroll = ({ footer, style, ...scroll }: Props) => (
  <View style={s.uf1}>
    <PageScroll style={[s.uf1, style]} {...scroll} />
    {footer}
  </View>
);
