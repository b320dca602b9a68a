import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Echarts } from '../components/chart/Echarts';
import { type Chart, type ChartKind, chartOptions } from './charts';

interface Props extends Chart {
  /** The kind of chart. Later changes have no effect. */
  type: ChartKind;
  style?: StyleProp<ViewStyle>;
}

/**
 * Compares a store with others of its region, or draws the caller's data as lines, bars or a pie.
 * @deprecated Use `Echarts`.
 */
export function RadarChart({ type, style, ...chart }: Props) {
  const [draw] = useState(() => chartOptions[type]);
  return draw ? <Echarts option={draw(chart)} style={style} /> : null;
}
