import { View } from 'react-native';
import { Echarts } from '../../components/chart/Echarts';
import { AtomicStyles as s } from '../../core/AtomicStyles';

interface Props {
  option: object;
  /** In unscaled points. */
  size: [width: number, height: number];
  /** Nothing to draw yet: a plain ring keeps the place, and the chart library stays unloaded. */
  empty?: boolean;
}

/** A card's chart. */
export function Chart({ option, size: [width, height], empty }: Props) {
  const room = { width, height };
  if (!empty) return <Echarts option={option} style={room} />;
  const ring = Math.min(width, height) - 8;
  return (
    <View style={[room, s.uac, s.ujc]}>
      <View
        style={[s.w_(ring), s.h_(ring), s.radiusA_(ring / 2), s.ba_(8), s.bdColor('#EAEDF0')]}
      />
    </View>
  );
}
