import { type ReactNode, type Ref, type RefObject, useState } from 'react';
import {
  type StyleProp,
  type TextInputInstance,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { TextInput } from '../../core/controls/TextInput';
import { palette } from '../../core/palette';

export interface EntryProps extends Omit<TextInputProps, 'onChange' | 'onChangeText' | 'style'> {
  ref?: Ref<TextInputInstance>;
  value: string;
  onChange: (text: string) => void;
  /** Names, numbers and codes have no blanks: one that is typed is dropped at once. */
  allowsSpaces?: boolean;
  /** Before the text: what it is. */
  left?: ReactNode;
  /** At its right end, behind the mark that clears it. */
  right?: ReactNode;
  /** The line that the keyboard's own key goes on to. */
  next?: RefObject<TextInputInstance | null>;
  style?: StyleProp<ViewStyle>;
}

interface MarkProps {
  label: string;
  icon: string;
  onPress: () => void;
}

/** At the end of a line: what can be done with all that is typed in it. */
export const Mark = ({ label, icon, onPress }: MarkProps) => (
  <Button
    accessibilityLabel={label}
    onPress={onPress}
    style={[s.w(40), s.minh(44), s.mr(-8), s.uac, s.ujc]}
  >
    <IconSvg type={icon} width={18} height={18} />
  </Button>
);

const goOn = (next: RefObject<TextInputInstance | null>) =>
  ({
    returnKeyType: 'next',
    submitBehavior: 'submit',
    onSubmitEditing: () => next.current?.focus(),
  }) as const;

/** One line to type in. */
export function Entry(props: EntryProps) {
  const {
    value,
    onChange,
    allowsSpaces,
    left,
    right,
    next,
    style,
    editable,
    secureTextEntry,
    ...input
  } = props;
  const name = input.accessibilityLabel ?? input.placeholder;
  return (
    <View style={[s.udr, s.uac, s.minh(44), style]}>
      {left}
      <TextInput
        placeholderTextColor={palette.faint}
        autoCapitalize="none"
        autoCorrect={false}
        {...(next && goOn(next))}
        {...input}
        accessibilityLabel={name}
        editable={editable}
        secureTextEntry={secureTextEntry}
        value={value}
        onChangeText={text => onChange(allowsSpaces ? text : text.replace(' ', ''))}
        style={[s.uf1, s.minw(0), s.minh(44), s.pa(0), s.fSize(15), s.color(palette.ink)]}
      />
      {!!value && !secureTextEntry && editable !== false && (
        <Mark label={`清空${name}`} icon="iconqingchu" onPress={() => onChange('')} />
      )}
      {right}
    </View>
  );
}

/** A password: hidden until the eye beside it is pressed. */
export function PasswordEntry(props: EntryProps) {
  const [hidden, setHidden] = useState(true);
  return (
    <Entry
      autoComplete="current-password"
      textContentType="password"
      allowsSpaces
      {...props}
      secureTextEntry={hidden}
      right={
        <Mark
          label={hidden ? '显示密码' : '隐藏密码'}
          icon={hidden ? 'iconyincang' : 'iconxianshi'}
          onPress={() => setHidden(!hidden)}
        />
      }
    />
  );
}
