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
  useQuestion,
} from '../../ComponentLibrary';
import type { PaymentChoice } from './payment';

interface DueProps {
  label: string;
  amount: unknown;
  /** Until when, or why. */
  children?: ReactNode;
}

/** What is to be paid. */
export const Due = ({ label, amount, children }: DueProps) => (
  <Card style={[s.uac, s.ptb(20)]}>
    <Text style={[s.mb(6), s.fSize(13), s.color(palette.muted)]}>{label}</Text>
    <Price value={amount} size={32} colour={palette.ink} />
    {children}
  </Card>
);

interface MethodsProps {
  /** On the dealer's account; nothing while it isn't known. */
  balance?: number;
  method: PaymentChoice['method'];
  onPick: (method: PaymentChoice['method']) => void;
}

/** How it can be paid. */
export function Methods({ balance, method, onPick }: MethodsProps) {
  const title = '选择支付方式';
  const way = (key: PaymentChoice['method'], label: string, disabled?: boolean) => (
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
      <View ref={useQuestion(title)} role="radiogroup" aria-label={title}>
        {way('balance', '余额支付', Number(balance) <= 0)}
        <Text style={[s.mt(-8), s.ml(26), s.mb(8), s.fSize(13), s.color(palette.muted)]}>
          余额{' '}
          {balance !== undefined && <Text style={s.color(palette.alert)}>￥{money(balance)}</Text>}
        </Text>
        {way('online', '在线支付')}
      </View>
    </Card>
  );
}
