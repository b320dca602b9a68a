import { type StyleProp, type TextInputProps, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { TextInput } from '../../core/controls/TextInput';
import { palette } from '../../core/palette';

interface Props extends Pick<TextInputProps, 'onFocus' | 'onBlur' | 'editable' | 'autoFocus'> {
  value: string;
  onChange: (text: string) => void;
  /** The maximum length. Default: unlimited. */
  max?: number;
  /** Longer texts can be typed, too, and the form refuses them. */
  mayExceed?: boolean;
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
}

/** A field for several lines of text, with a character count. */
export function CountedInput(props: Props) {
  const { value, onChange, max, mayExceed, placeholder, style, ...input } = props;
  return (
    <View style={[s.pa(12), s.radiusA(8), s.bgColor(palette.panel), style]}>
      <TextInput
        {...input}
        multiline
        accessibilityLabel={placeholder}
        value={value}
        onChangeText={onChange}
        maxLength={mayExceed ? undefined : max}
        placeholder={placeholder}
        placeholderTextColor={palette.faint}
        style={[s.minh(72), s.fSize(14), s.lh(20), s.color(palette.ink), s.utxvt]}
      />
      {max !== undefined && (
        <Text
          style={[s.utxr, s.fSize(12), s.color(value.length < max ? palette.faint : palette.alert)]}
        >
          {value.length}/{max}
        </Text>
      )}
    </View>
  );
}
