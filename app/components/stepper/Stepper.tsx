import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { showFailure } from '../../core/controls/Button';
import { TextInput } from '../../core/controls/TextInput';
import { Toast } from '../../core/kit';
import { palette } from '../../core/palette';
import {
  clamp,
  limitTest,
  type PurchaseLimits,
  type Range,
  settle,
  type TypedQuantity,
  typeInRange,
  typeWithLimits,
} from './engine';
import { lined, StepButton, type StepperLook, softLook } from './look';

interface StepperProps extends Range {
  /** Read out, where more than one quantity stands on the page. */
  label?: string;
  /** The screen holds the quantity; back ends may have sent it as a text. */
  value: number | string;
  disabled?: boolean;
  /** May refuse: the user is told, and the field shows the screen's quantity again. */
  onChange?: (quantity: number) => unknown;
  style?: StyleProp<ViewStyle>;
}
type LimitedProps = StepperProps & PurchaseLimits;

interface Variant {
  look: StepperLook;
  type: (text: string, line: LimitedProps & { value: number }) => TypedQuantity;
}

function Control({ look, type, ...props }: LimitedProps & Variant) {
  const { label = '数量', min, max, disabled, onChange, style } = props;
  const value = Number(props.value) || 0;
  const line = { ...props, value };
  const untouched = { value, typed: value, text: String(value) };
  const [shown, setShown] = useState(untouched);
  // What the screen takes over stays as it was typed; anything else it holds is shown.
  if (shown.value !== value) setShown(value === shown.typed ? { ...shown, value } : untouched);

  async function take({ text = shown.text, quantity, refused }: TypedQuantity) {
    if (refused) return Toast.fail(refused);
    setShown({ value, typed: quantity ?? shown.typed, text });
    try {
      if (quantity !== undefined) await onChange?.(quantity);
    } catch (refusal) {
      showFailure(refusal);
      setShown(untouched);
    }
  }
  function leave() {
    const quantity = settle(shown.text, line);
    take({ text: String(quantity), quantity });
  }
  /** Counts from what stands in the field, whether it was left or not. */
  const step = (by: 1 | -1) => () => {
    const quantity = clamp(settle(shown.text, line) + by, line);
    const refused = by > 0 && limitTest(quantity - value, line);
    return refused ? Toast.fail(refused) : onChange?.(quantity);
  };

  const lowest = min !== undefined && value <= min;
  const highest = max !== undefined && value >= max;
  return (
    <View style={[s.udr, s.h(24), look.row, style]}>
      <StepButton side="less" look={look} atEnd={lowest} disabled={disabled} onPress={step(-1)} />
      <TextInput
        accessibilityLabel={label}
        value={shown.text}
        onChangeText={text => take(type(text, line))}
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
          s.color(disabled ? look.disabledText : palette.ink),
        ]}
      />
      <StepButton side="more" look={look} atEnd={highest} disabled={disabled} onPress={step(1)} />
    </View>
  );
}

/**
 * A quantity with a minus and a plus button, in the older lined look.
 * @deprecated Use `StepperNew`.
 */
export const Stepper = (props: StepperProps) => (
  <Control {...props} look={lined} type={typeInRange} />
);

/** Holds the user to purchase limits that count over the whole order. */
export const StepperNew = (props: LimitedProps) => (
  <Control
    {...props}
    look={{ ...softLook, field: [softLook.field, s.fWeight('500')] }}
    type={typeWithLimits}
  />
);

/**
 * Reports a typed quantity only once the field is left.
 * @deprecated Use `StepperNew`.
 */
export const StepperNew1 = (props: LimitedProps) => (
  <Control {...props} look={softLook} type={text => ({ text })} />
);
