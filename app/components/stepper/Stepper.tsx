import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { TextInput } from '../../core/controls/TextInput';
import { Toast } from '../../core/kit';
import {
  limitTest,
  type PurchaseLimits,
  type Range,
  settle,
  type Typed,
  typeInRange,
  typeWithLimits,
} from './engine';
import { type Look, lined, Step, soft } from './look';

interface StepperProps extends Range {
  /** The screen holds the quantity. */
  value: number;
  disabled?: boolean;
  onChange?: (quantity: number) => void;
  style?: StyleProp<ViewStyle>;
}
type LimitedProps = StepperProps & PurchaseLimits;

interface Variant {
  look: Look;
  type: (text: string, line: LimitedProps) => Typed;
}

function Control({ look, type, ...props }: LimitedProps & Variant) {
  const { value, min, max, disabled, onChange, style } = props;
  const [shown, setShown] = useState({ value, text: String(value) });
  if (shown.value !== value) setShown({ value, text: String(value) });
  const show = (text: string) => setShown({ value, text });

  function take({ text, quantity, refused }: Typed) {
    if (refused) return void Toast.fail(refused.why);
    if (text !== undefined) show(text);
    if (quantity !== undefined) onChange?.(quantity);
  }
  function leave() {
    const quantity = settle(shown.text, props);
    take({ text: String(quantity), quantity });
  }

  const lowest = min !== undefined && value <= min;
  const highest = max !== undefined && value >= max;
  return (
    <View style={[s.udr, s.h(24), look.row, style]}>
      <Step
        side="less"
        look={look}
        atEnd={lowest}
        disabled={disabled}
        onPress={() => onChange?.(value - 1)}
      />
      <TextInput
        accessibilityLabel="数量"
        value={shown.text}
        onChangeText={text => take(type(text, props))}
        onBlur={leave}
        editable={!disabled}
        selectTextOnFocus
        maxLength={5}
        keyboardType="numeric"
        style={[
          s.uf1,
          s.minw(0),
          s.h100,
          s.pa(0),
          s.utxc,
          s.fSize(13),
          look.field,
          s.color(disabled ? look.disabledText : '#262626'),
        ]}
      />
      <Step
        side="more"
        look={look}
        atEnd={highest}
        disabled={disabled}
        onPress={() => take({ quantity: value + 1, ...limitTest(1, props) })}
      />
    </View>
  );
}

/** A quantity with a minus and a plus button, in the older lined look. */
export const Stepper = (props: StepperProps) => (
  <Control {...props} look={lined} type={typeInRange} />
);

/** Holds the user to purchase limits that count over the whole order. */
export const StepperNew = (props: LimitedProps) => (
  <Control
    {...props}
    look={{ ...soft, field: [soft.field, s.fWeight('500')] }}
    type={typeWithLimits}
  />
);

/** Reports a typed quantity only once the field is left. */
export const StepperNew1 = (props: LimitedProps) => (
  <Control {...props} look={soft} type={text => ({ text })} />
);
