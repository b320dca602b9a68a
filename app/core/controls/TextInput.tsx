import type { Ref } from 'react';
import { TextInput as PlatformInput, StyleSheet, type TextInputProps } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';

/** The caret shows the focus; browsers would add a thick frame at every touch. */
const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;

interface Props extends TextInputProps {
  ref?: Ref<PlatformInput>;
}

/** As large as the texts around it, whatever the phone's font scale. */
export const TextInput = ({ style, ...props }: Props) => (
  <PlatformInput
    allowFontScaling={false}
    {...props}
    style={[noOutline, style, !StyleSheet.flatten(style)?.color && s.color('#333')]}
  />
);
