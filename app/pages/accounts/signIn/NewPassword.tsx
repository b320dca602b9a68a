import { View } from 'react-native';
import { PasswordEntry, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { inputStyle } from './formParts';

interface PasswordValues {
  password: string;
  repeated: string;
}

interface Props {
  value: PasswordValues;
  onChange: (change: Partial<PasswordValues>) => void;
  repeatPlaceholder?: string;
  maxLength?: number;
}

export function NewPassword({
  value,
  onChange,
  repeatPlaceholder = '请确认新密码',
  maxLength,
}: Props) {
  const { password, repeated } = value;
  const inputProps = {
    maxLength,
    autoComplete: 'new-password',
    textContentType: 'newPassword',
  } as const;
  return (
    <>
      <PasswordEntry
        {...inputProps}
        value={password}
        onChange={password => onChange({ password })}
        placeholder="请输入新密码"
        style={inputStyle}
      />
      <PasswordEntry
        {...inputProps}
        value={repeated}
        onChange={repeated => onChange({ repeated })}
        placeholder={repeatPlaceholder}
        style={inputStyle}
      />
      {!!password && !!repeated && password !== repeated && (
        <Text role="alert" style={[s.mt(-4), s.mb(8), s.fSize(13), s.color(palette.alert)]}>
          您输入的两次密码不一致！
        </Text>
      )}
    </>
  );
}

const rules = [
  '密码长度8-20位；',
  '密码需同时包含大写字母、小写字母、数字、特殊字符等4种类型;',
  '密码不可包含空格、中文；',
  '密码不可包含velmora、登录账号；',
];

/** The back end's rules for passwords. The app itself only checks the length. */
export const PasswordRules = () => (
  <View style={s.mt(16)}>
    {rules.map(rule => (
      <View key={rule} style={s.udr}>
        <Text style={[s.fSize(12), s.lh(20), s.color(palette.muted)]}>• </Text>
        <Text style={[s.uf1, s.fSize(12), s.lh(20), s.color(palette.muted)]}>{rule}</Text>
      </View>
    ))}
  </View>
);
