import { useId } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Circle, ClipPath, Defs, G, Path, Text } from 'react-native-svg';

type Level = number | { value: number };

interface Props {
  /** Options of the chart library's liquid series. Each value from 0 to 1 is drawn as a wave. */
  option: { series?: { data?: Level[]; color?: string[] }[] };
  style?: StyleProp<ViewStyle>;
}

const colours = ['#294D99', '#156ACF', '#1598ED', '#45BDFF'];

/** The path of a wave that fills this share of a box of 100 × 100. Every other wave is shifted. */
const wavePath = (share: number, index: number) => {
  const y = 96 - 92 * share;
  const shift = (index % 2) * 25;
  return `M${-shift} ${y} q12.5 -6 25 0 t25 0 t25 0 t25 0 t25 0 V100 H${-shift} Z`;
};

/** A round gauge that looks filled with liquid. */
export function EchartsLiquidfill({ option, style }: Props) {
  const [{ data = [], color = colours } = {}] = option.series ?? [];
  const shares = data.map(level => (typeof level === 'number' ? level : level.value));
  const clipId = useId();
  return (
    <View style={style}>
      <Svg width="100%" height="100%" viewBox="0 0 100 100">
        <Defs>
          <ClipPath id={clipId}>
            <Circle cx={50} cy={50} r={46} />
          </ClipPath>
        </Defs>
        <Circle cx={50} cy={50} r={48} fill="#fff" stroke={color[0]} strokeWidth={2} />
        <G clipPath={`url(#${clipId})`}>
          {shares.map((share, index) => (
            <Path
              key={index}
              d={wavePath(share, index)}
              fill={color[index % color.length]}
              opacity={0.8}
            />
          ))}
        </G>
        {shares[0] !== undefined && (
          <Text x={50} y={58} fontSize={22} textAnchor="middle" fill="#fff" stroke={color[0]}>
            {`${Math.round(shares[0] * 100)}%`}
          </Text>
        )}
      </Svg>
    </View>
  );
}
