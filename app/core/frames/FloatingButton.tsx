import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { palette } from '../palette';

interface Props {
  icon: string;
  label: string;
  onPress: () => unknown;
}

export const FloatingButton = ({ icon, label, onPress }: Props) => (
  <Button
    onPress={onPress}
    style={[
      s.w(44),
      s.h(44),
      s.radiusA(22),
      s.uac,
      s.ujc,
      s.ba(0.5),
      s.bdColor(palette.line),
      s.bgColor('rgba(255,255,255,.94)'),
    ]}
  >
    <IconSvg type={icon} width={16} height={16} newfill={palette.body} />
    <Text style={[s.fSize(10), s.lh(13), s.color(palette.body)]}>{label}</Text>
  </Button>
);
