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
import { cleanInput } from './form/fields';

export interface EntryProps extends Omit<TextInputProps, 'onChange' | 'onChangeText' | 'style'> {
  ref?: Ref<TextInputInstance>;
  value: string;
  onChange: (text: string) => void;
  /** Keeps spaces. By default they are removed, because names, numbers and codes have none. */
  allowsSpaces?: boolean;
  /** Before the text, for instance its label. */
  left?: ReactNode;
  /** After the button that clears the text. */
  right?: ReactNode;
  /** The field to which the "next" key of the keyboard leads. */
  next?: RefObject<TextInputInstance | null>;
  style?: StyleProp<ViewStyle>;
}

interface MarkProps {
  label: string;
  icon: string;
  onPress: () => void;
}

/** An icon button at the end of a text field. */
export const Mark = ({ label, icon, onPress }: MarkProps) => (
  <Button
    accessibilityLabel={label}
    onPress={onPress}
    style={[s.w(40), s.minh(44), s.mr(-8), s.uac, s.ujc]}
  >
    <IconSvg type={icon} width={18} height={18} />
  </Button>
);

const focusOnSubmit = (next: RefObject<TextInputInstance | null>) =>
  ({
    returnKeyType: 'next',
    submitBehavior: 'submit',
    onSubmitEditing: () => next.current?.focus(),
  }) as const;

/** A field for one line of text, with a button that clears it. */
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
        {...(next && focusOnSubmit(next))}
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

/** Phones suggest and copy numbers with blanks and "+86", which `maxLength` would count. */
export const PhoneEntry = ({ onChange, ...props }: EntryProps) => (
  <Entry
    placeholder="手机号"
    keyboardType="phone-pad"
    {...props}
    onChange={text => {
      const number = cleanInput('phone', text);
      // A longer one isn't cut off: a digit in the middle would push out the last one.
      if (number.length <= 11) onChange(number);
    }}
    allowsSpaces
  />
);

/** A password field with a button that shows the password. */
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
