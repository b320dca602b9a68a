import type { ReactNode, Ref } from 'react';
import { KeyboardAvoidingView, ScrollView, type ScrollViewProps } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { isIOS } from '../../core/PlatformFlags';

interface Props extends ScrollViewProps {
  ref?: Ref<ScrollView>;
  /** Stays below what scrolls: the main action. */
  footer?: ReactNode;
}

/** The part of a page that is typed into: it makes room for the keyboard. */
export const KeyboardScroll = ({ footer, style, ...scroll }: Props) => (
  <KeyboardAvoidingView behavior={isIOS ? 'padding' : undefined} style={[s.uf1, style]}>
    <ScrollView keyboardShouldPersistTaps="handled" style={s.uf1} {...scroll} />
    {footer}
  </KeyboardAvoidingView>
);
