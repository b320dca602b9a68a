import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { showFailure } from '../../core/controls/Button';
import { TextInput } from '../../core/controls/TextInput';
import { Toast } from '../../core/kit';
import { palette } from '../../core/palette';
import { linedLook, StepButton, type StepperLook, softLook } from './look';
import {
  clamp,
  limitTest,
  type PurchaseLimits,
  type Range,
  settle,
  type TypedQuantity,
  typeInRange,
  typeWithLimits,
} from './typedQuantity';

interface StepperProps extends Range {
  /** The name for screen readers, if a page has several quantities. */
  label?: string;
  /** Back ends may send quantities as texts. */
  value: number | string;
  disabled?: boolean;
  /** May throw. Then the message is shown, and the field returns to `value`. */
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
  const unchanged = { value, typed: value, text: String(value) };
  const [field, setField] = useState(unchanged);
  // If the screen accepts the typed quantity, the text stays as typed. Any other `value` replaces it.
  if (field.value !== value) setField(value === field.typed ? { ...field, value } : unchanged);

  async function apply({ text = field.text, quantity, refused }: TypedQuantity) {
    if (refused) return Toast.fail(refused);
    setField({ value, typed: quantity ?? field.typed, text });
    try {
      if (quantity !== undefined) await onChange?.(quantity);
    } catch (refusal) {
      showFailure(refusal);
      setField(unchanged);
    }
  }
  /** The quantity in the field, even if it still has the focus. Only a typed one is corrected. */
  const currentQuantity = () => (field.text === unchanged.text ? value : settle(field.text, line));
  function finish() {
    const quantity = currentQuantity();
    // Some screens select what gets a quantity. A touch alone must not select anything.
    apply({ text: String(quantity), quantity: quantity === value ? undefined : quantity });
  }
  const step = (change: 1 | -1) => () => {
    const quantity = clamp(currentQuantity() + change, line);
    const reason = change > 0 && limitTest(quantity - value, line);
    return reason ? Toast.fail(reason) : onChange?.(quantity);
  };

  const isAtMin = min !== undefined && value <= min;
  const isAtMax = max !== undefined && value >= max;
  return (
    <View style={[s.udr, s.h(24), look.row, style]}>
      <StepButton side="less" look={look} atEnd={isAtMin} disabled={disabled} onPress={step(-1)} />
      <TextInput
        accessibilityLabel={label}
        value={field.text}
        onChangeText={text => apply(type(text, line))}
        onBlur={finish}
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
      <StepButton side="more" look={look} atEnd={isAtMax} disabled={disabled} onPress={step(1)} />
    </View>
  );
}

/**
 * A quantity with a minus and a plus button, in the older style.
 * @deprecated Use `StepperNew`.
 */
export const Stepper = (props: StepperProps) => (
  <Control {...props} look={linedLook} type={typeInRange} />
);

/** Also checks purchase limits, which apply to the whole order. */
export const StepperNew = (props: LimitedProps) => (
  <Control
    {...props}
    look={{ ...softLook, field: [softLook.field, s.fWeight('500')] }}
    type={typeWithLimits}
  />
);

/**
 * Reports a typed quantity only when the field loses the focus.
 * @deprecated Use `StepperNew`.
 */
export const StepperNew1 = (props: LimitedProps) => (
  <Control {...props} look={softLook} type={text => ({ text })} />
);
