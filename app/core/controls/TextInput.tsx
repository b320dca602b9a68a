import type { Ref } from 'react';
import {
  TextInput as PlatformInput,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
} from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';

/** The caret shows the focus; browsers would add a thick frame at every touch. */
const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;

interface Props extends TextInputProps {
  ref?: Ref<TextInputInstance>;
}

/** As large as the texts around it, whatever the phone's font scale. */
export const TextInput = ({ style, ...props }: Props) => {
  const { color, height } = StyleSheet.flatten(style) ?? {};
  return (
    <PlatformInput
      allowFontScaling={false}
      // What grows with its text leaves the scrolling to its page: an iPhone then follows what is typed.
      // In browsers a tap into it would press whatever it stands in, too.
      onStartShouldSetResponder={() => true}
      onClick={event => event.stopPropagation()}
      scrollEnabled={!props.multiline || height !== undefined}
      {...props}
      style={[noOutline, style, !color && s.color('#333')]}
    />
  );
};
