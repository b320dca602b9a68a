import type { Ref } from 'react';
import {
  TextInput as PlatformInput,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
} from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';

/** The cursor shows the focus. Browsers would add a thick frame at each tap. */
const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;

interface Props extends TextInputProps {
  ref?: Ref<TextInputInstance>;
}

/** A text field that ignores the font scale of the phone, like the texts around it. */
export const TextInput = ({ style, ...props }: Props) => {
  const { color, height } = StyleSheet.flatten(style) ?? {};
  return (
    <PlatformInput
      allowFontScaling={false}
      // Fields that grow with their text are scrolled by the page. An iPhone then follows the cursor. In
      // browsers, a tap into a field would otherwise also press the button around it.
      onStartShouldSetResponder={() => true}
      onClick={event => event.stopPropagation()}
      scrollEnabled={!props.multiline || height !== undefined}
      {...props}
      style={[noOutline, style, !color && s.color('#333')]}
    />
  );
};
