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
  /** Only an outline, for less important buttons. */
  plain?: boolean;
  /** Waits until the files of the page are uploaded. Default: only if the button is not `plain`. */
  waitsForUploads?: boolean;
  /** Dims the button without disabling it. */
  dimmed?: boolean;
  disabled?: boolean;
  /** Something else is running, for which the button waits. */
  busy?: boolean;
  trigger?: Ref<() => void>;
  style?: StyleProp<ViewStyle>;
}

/** A large button of a page or a dialog. */
export const Pill = ({ label, plain, waitsForUploads = !plain, dimmed, ...props }: Props) => {
  const { style, onPress, ...press } = props;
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
