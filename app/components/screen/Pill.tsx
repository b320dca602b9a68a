import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { useAfterUploads } from '../upload/pageUploads';

interface Props {
  label: string;
  onPress?: () => unknown;
  /** The lesser of two: an outline only. */
  plain?: boolean;
  /** Waits until the page's files are uploaded. `plain` buttons don't, unless told to. */
  waitsForUploads?: boolean;
  /** Something is still missing, which a press tells or ignores. */
  dimmed?: boolean;
  disabled?: boolean;
  /** Something else is running, for which this waits. */
  busy?: boolean;
  trigger?: Ref<() => void>;
  style?: StyleProp<ViewStyle>;
}

/** The main button of a page or a box. */
export const Pill = ({ label, plain, waitsForUploads = !plain, dimmed, ...more }: Props) => {
  const { style, onPress, ...press } = more;
  const colour = press.disabled ? palette.idle : palette.accent;
  const afterUploads = useAfterUploads(onPress);
  return (
    <Button
      {...press}
      buttonText={label}
      onPress={waitsForUploads ? afterUploads : onPress}
      style={[
        s.h(44),
        s.plr(16),
        s.radiusA(22),
        s.uac,
        s.ujc,
        plain ? [s.ba(1), s.bdColor(colour)] : s.bgColor(colour),
        dimmed && s.opacity(0.5),
        style,
      ]}
    >
      <Text style={[s.fSize(16), s.fWeight('500'), s.color(plain ? colour : '#fff')]}>{label}</Text>
    </Button>
  );
};
