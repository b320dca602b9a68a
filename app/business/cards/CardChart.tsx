import { View } from 'react-native';
import { Echarts } from '../../components/chart/Echarts';
import { useFiguresLoaded } from '../../components/screen/FiguresOf';
import { AtomicStyles as s } from '../../core/AtomicStyles';

interface Props {
  option: object;
  /** Width and height in unscaled points. */
  size: [width: number, height: number];
}

/**
 * A chart on a card. Until there is data it shows a plain ring, and the chart library isn't loaded.
 */
export function CardChart({ option, size: [width, height] }: Props) {
  const isLoaded = useFiguresLoaded();
  const dimensions = { width, height };
  if (isLoaded) return <Echarts option={option} style={dimensions} />;
  const diameter = Math.min(width, height) - 8;
  return (
    <View style={[dimensions, s.uac, s.ujc]}>
      <View
        style={[
          s.w_(diameter),
          s.h_(diameter),
          s.radiusA_(diameter / 2),
          s.ba_(8),
          s.bdColor('#EAEDF0'),
        ]}
      />
    </View>
  );
}
