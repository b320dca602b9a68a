import { View } from 'react-native';
import { PasswordEntry, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { field } from './parts';

interface Twice {
  password: string;
  repeated: string;
}

interface Props {
  value: Twice;
  onChange: (change: Partial<Twice>) => void;
  again?: string;
  maxLength?: number;
}

/** A new password, typed twice. */
export function NewPassword({ value, onChange, again = '请确认新密码', maxLength }: Props) {
  const { password, repeated } = value;
  const own = { maxLength, autoComplete: 'new-password', textContentType: 'newPassword' } as const;
  return (
    <>
      <PasswordEntry
        {...own}
        value={password}
        onChange={typed => onChange({ password: typed })}
        placeholder="请输入新密码"
        style={field}
      />
      <PasswordEntry
        {...own}
        value={repeated}
        onChange={typed => onChange({ repeated: typed })}
        placeholder={again}
        style={field}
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

/** What the back end asks of a password; only its length is known here. */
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
