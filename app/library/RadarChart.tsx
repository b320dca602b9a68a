import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Echarts } from '../components/chart/Echarts';
import { type Chart, type ChartKind, chartOptions } from './charts';

interface Props extends Chart {
  /** What is drawn; it stays what it was at first. */
  type: ChartKind;
  style?: StyleProp<ViewStyle>;
}

/**
 * One store beside the others of its region, or the caller's own figures as lines, bars or a pie.
 * @deprecated Use `Echarts`.
 */
export function RadarChart({ type, style, ...chart }: Props) {
  const [draw] = useState(() => chartOptions[type]);
  return draw ? <Echarts option={draw(chart)} style={style} /> : null;
}
