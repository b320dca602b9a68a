import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';

interface Props {
  on: boolean;
  onPress: () => unknown;
  /** Beside the circle. */
  label?: string;
  /** For screen readers: the row that it ticks. */
  rowName?: string;
  disabled?: boolean;
  /** Why it can't be ticked. It looks disabled, and a press shows this text. */
  refusal?: string;
  /** "radio" if only one of several can be chosen. */
  role?: 'checkbox' | 'radio';
}

/** A round tick for a row or, with a label, for anything else. */
export const Tick = (props: Props) => {
  const { on, onPress, label, rowName = '', disabled, refusal, role = 'checkbox' } = props;
  const looksDisabled = disabled || refusal;
  function press() {
    if (refusal) throw new ShownError(refusal, 'info');
    return onPress();
  }
  return (
    <Button
      role={role}
      aria-checked={on}
      aria-disabled={!!looksDisabled}
      accessibilityLabel={label ?? `选择${rowName}`}
      disabled={disabled}
      onPress={press}
      style={[s.minh(44), s.minw(40), s.udr, s.uac]}
    >
      <View
        style={[
          s.w(20),
          s.h(20),
          s.radiusA(10),
          s.uac,
          s.ujc,
          s.ba(1.5),
          s.bdColor(on ? palette.accent : palette.idle),
          s.bgColor(on ? palette.accent : looksDisabled ? palette.chip : '#fff'),
        ]}
      >
        {on && <IconSvg type="maskSelected" width={11} height={8} newfill="#fff" />}
      </View>
      {!!label && (
        <Text style={[{ flexShrink: 1 }, s.ml(6), s.fSize(14), s.color(palette.body)]}>
          {label}
        </Text>
      )}
    </Button>
  );
};
