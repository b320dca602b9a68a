import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { DrawnPath } from '../icons';

export type { DrawnPath };

export interface DrawingProps {
  box: string;
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  paths: DrawnPath[];
}

export const Drawing = ({ box, width, height, style, paths }: DrawingProps) => (
  <Svg viewBox={box} width={width} height={height} style={[style, { width, height }]}>
    {paths.map((path, layer) => (
      <Path key={layer} {...path} />
    ))}
  </Svg>
);
