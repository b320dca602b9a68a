import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { palette } from '../../core/palette';

interface Props {
  zoomBy?: (steps: number) => void;
  locate?: () => unknown;
}

const Tool = ({ label, icon, run }: { label: string; icon: string; run: () => unknown }) => (
  <Button
    accessibilityLabel={label}
    onPress={run}
    style={[s.w_(40), s.h_(40), s.uac, s.ujc, s.bgColor('#fff'), s.radiusA(6)]}
  >
    <IconSvg type={icon} width={20} height={20} newfill={palette.body} />
  </Button>
);

export function MapButtons({ zoomBy, locate }: Props) {
  if (!zoomBy && !locate) return null;
  return (
    <View style={[s.upa, s.right(12), s.bottom(12), { gap: 8 }]}>
      {locate && <Tool label="定位到当前位置" icon="icondingwei" run={locate} />}
      {zoomBy && <Tool label="放大地图" icon="addNew" run={() => zoomBy(1)} />}
      {zoomBy && <Tool label="缩小地图" icon="subtractNew" run={() => zoomBy(-1)} />}
    </View>
  );
}
