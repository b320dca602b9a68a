import type { Ref } from 'react';
import { TextInput as PlatformInput, StyleSheet, type TextInputProps } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';

/** The caret shows the focus; browsers would add a thick frame at every touch. */
const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;

interface Props extends TextInputProps {
  ref?: Ref<PlatformInput>;
}

export const TextInput = ({ style, ...props }: Props) => (
  <PlatformInput
    {...props}
    style={[noOutline, style, !StyleSheet.flatten(style)?.color && s.color('#333')]}
  />
);
