import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  Card,
  money,
  Price,
  palette,
  AtomicStyles as s,
  Text,
  Tick,
  useScrollTarget,
} from '../../ComponentLibrary';
import type { PaymentChoice } from './payment';

interface DueProps {
  label: string;
  amount: unknown;
  /** For instance the time limit. */
  children?: ReactNode;
}

export const Due = ({ label, amount, children }: DueProps) => (
  <Card style={[s.uac, s.ptb(20)]}>
    <Text style={[s.mb(6), s.fSize(13), s.color(palette.muted)]}>{label}</Text>
    <Price value={amount} size={32} colour={palette.ink} />
    {children}
  </Card>
);

interface MethodsProps {
  /** The balance of the dealer's account. Missing if it isn't known. */
  balance?: number;
  method: PaymentChoice['method'];
  onPick: (method: PaymentChoice['method']) => void;
}

/** The choice between the balance and an online payment. */
export function Methods({ balance, method, onPick }: MethodsProps) {
  const title = '选择支付方式';
  const renderOption = (key: PaymentChoice['method'], label: string, disabled?: boolean) => (
    <Tick
      role="radio"
      label={label}
      disabled={disabled}
      on={method === key}
      onPress={() => onPick(key)}
    />
  );
  return (
    <Card title={title}>
      <View ref={useScrollTarget(title)} role="radiogroup" aria-label={title}>
        {renderOption('balance', '余额支付', Number(balance) <= 0)}
        <Text style={[s.mt(-8), s.ml(26), s.mb(8), s.fSize(13), s.color(palette.muted)]}>
          余额{' '}
          {balance !== undefined && <Text style={s.color(palette.alert)}>￥{money(balance)}</Text>}
        </Text>
        {renderOption('online', '在线支付')}
      </View>
    </Card>
  );
}
