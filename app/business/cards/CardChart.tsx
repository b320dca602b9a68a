import { View } from 'react-native';
import { Echarts } from '../../components/chart/Echarts';
import { useKnown } from '../../components/screen/FiguresOf';
import { AtomicStyles as s } from '../../core/AtomicStyles';

interface Props {
  option: object;
  /** In unscaled points. */
  size: [width: number, height: number];
}

/**
 * A card's chart. As long as there is nothing to draw, a plain ring keeps its place, and the chart
 * library stays unloaded.
 */
export function CardChart({ option, size: [width, height] }: Props) {
  const known = useKnown();
  const room = { width, height };
  if (known) return <Echarts option={option} style={room} />;
  const ring = Math.min(width, height) - 8;
  return (
    <View style={[room, s.uac, s.ujc]}>
      <View
        style={[s.w_(ring), s.h_(ring), s.radiusA_(ring / 2), s.ba_(8), s.bdColor('#EAEDF0')]}
      />
    </View>
  );
}
