import type { TextInputProps } from 'react-native';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { TextInput } from '../../core/controls/TextInput';
import { useCountdown } from './useCountdown';

interface Props extends Pick<TextInputProps, 'autoFocus' | 'secureTextEntry' | 'style'> {
  value: string;
  onChange: (code: string) => void;
  /** Asks for a message; the next one can be asked for 60 seconds after it went out. */
  send: () => Promise<unknown>;
  /** Nothing can be sent yet. */
  disabled?: boolean;
  label?: string;
  waiting?: (seconds: number) => string;
  placeholder?: string;
  /** The screen's own count, where it outlives the field. */
  countdown?: ReturnType<typeof useCountdown>;
}

/** The code of a short message, with the button that sends for it. */
export function CodeField(props: Props) {
  const {
    value,
    onChange,
    send,
    disabled,
    label = '获取验证码',
    placeholder = '短信验证码',
  } = props;
  const { waiting = seconds => `${seconds}s 重新获取`, autoFocus, secureTextEntry, style } = props;
  const own = useCountdown();
  const { left, start } = props.countdown ?? own;
  const idle = left <= 0 && !disabled;

  async function ask() {
    await send();
    start();
  }

  return (
    <View style={[s.udr, s.uac]}>
      <TextInput
        accessibilityLabel={placeholder}
        value={value}
        onChangeText={code => onChange(code.replace(/\s/g, ''))}
        maxLength={10}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="sms-otp"
        autoFocus={autoFocus}
        secureTextEntry={secureTextEntry}
        placeholder={placeholder}
        placeholderTextColor="#A9AEB8"
        style={[s.uf1, s.minh(44), s.fSize(15), s.color('#262626'), style]}
      />
      <Button disabled={!idle} onPress={ask} style={[s.minh(44), s.pl(12), s.ujc]}>
        <Text style={[s.fSize(14), s.color(idle ? '#00AAA6' : '#A9AEB8')]}>
          {left > 0 ? waiting(left) : label}
        </Text>
      </Button>
    </View>
  );
}
