import { mdiCrosshairsGps, mdiMinus, mdiPlus } from '@mdi/js';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Drawing } from '../../core/controls/Drawing';

interface Props {
  zoomBy?: (steps: number) => void;
  locate?: () => unknown;
}

const Tool = ({ label, d, run }: { label: string; d: string; run: () => unknown }) => (
  <Button
    accessibilityLabel={label}
    onPress={run}
    style={[s.w_(40), s.h_(40), s.uac, s.ujc, s.bgColor('#fff'), s.radiusA(6)]}
  >
    <Drawing box="0 0 24 24" width={22} height={22} paths={[{ d, fill: '#4E5969' }]} />
  </Button>
);

export function MapButtons({ zoomBy, locate }: Props) {
  if (!zoomBy && !locate) return null;
  return (
    <View style={[s.upa, s.right(12), s.bottom(12), { gap: 8 }]}>
      {locate && <Tool label="定位到当前位置" d={mdiCrosshairsGps} run={locate} />}
      {zoomBy && <Tool label="放大地图" d={mdiPlus} run={() => zoomBy(1)} />}
      {zoomBy && <Tool label="缩小地图" d={mdiMinus} run={() => zoomBy(-1)} />}
    </View>
  );
}
