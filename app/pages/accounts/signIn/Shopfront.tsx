import type { StyleProp, ViewStyle } from 'react-native';
import { Drawing, type DrawnPath } from '../../../core/controls/Drawing';

const box = (x: number, y: number, w: number, h: number, r = 0) =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 -${r} ${r}` +
  `h-${w - 2 * r}a${r} ${r} 0 0 1 -${r} -${r}v-${h - 2 * r}a${r} ${r} 0 0 1 ${r} -${r}z`;
const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 -${2 * r} 0z`;

const awning = { top: 34, drop: 56, left: 44, width: 20 };

/** The awning's stripes, with round ends. */
const stripes: DrawnPath[] = Array.from({ length: 7 }, (_, index) => {
  const { top, drop, left, width } = awning;
  const x = left + index * width;
  const topX = 54 + index * 17.15;
  const d = `M${topX} ${top}h17.15L${x + width} ${drop}a10 9 0 0 1 -${width} 0z`;
  return { d, fill: index % 2 ? '#7EDDD6' : '#FFFFFF' };
});

const paths: DrawnPath[] = [
  { d: disc(188, 26, 14), fill: '#FFFFFF2E' },
  { d: `${disc(24, 40, 8)}${disc(36, 36, 11)}${disc(48, 41, 7)}`, fill: '#FFFFFF2E' },
  { d: box(52, 56, 124, 74), fill: '#E3F7F5' },
  ...stripes,
  // The window, with a fridge and an air conditioner in it
  { d: box(62, 76, 66, 46, 3), fill: '#B7E9E5' },
  { d: box(68, 82, 20, 40, 2), fill: '#FFFFFF' },
  { d: `${box(68, 97, 20, 1.5)}${box(84, 88, 1.5, 6)}${box(84, 101, 1.5, 9)}`, fill: '#57BDB7' },
  { d: box(94, 83, 29, 10, 3), fill: '#FFFFFF' },
  { d: `${box(97, 89, 23, 1.5)}${box(114, 85.5, 5, 1.5)}`, fill: '#57BDB7' },
  // A washing machine below it
  { d: box(97, 99, 22, 23, 2), fill: '#FFFFFF' },
  { d: `${disc(108, 112, 7)}${box(100, 101.5, 6, 1.5)}`, fill: '#57BDB7' },
  { d: disc(108, 112, 4.6), fill: '#D8F3F1' },
  { d: box(138, 78, 28, 52, 2), fill: '#0B8A86' },
  { d: box(142, 82, 20, 26, 1), fill: '#5CC9C3' },
  { d: disc(161, 113, 1.7), fill: '#FFFFFF' },
  // Plants on both sides
  { d: `${box(184, 118, 14, 12, 2)}${box(30, 118, 14, 12, 2)}`, fill: '#FFFFFF' },
  {
    d: 'M191 118c-9-2-12-11-9-18 7 3 10 9 9 18zm0 0c9-2 12-11 9-18-7 3-10 9-9 18zM37 118c-9-2-12-11-9-18 7 3 10 9 9 18zm0 0c9-2 12-11 9-18-7 3-10 9-9 18z',
    fill: '#9BE8B9',
  },
  { d: box(0, 130, 224, 3, 1.5), fill: '#FFFFFF66' },
];

interface Props {
  width: number;
  style?: StyleProp<ViewStyle>;
}

/** Drawing of a shop, for the sign-in pages. */
export const Shopfront = ({ width, style }: Props) => (
  <Drawing
    box="0 0 224 134"
    width={width}
    height={(width * 134) / 224}
    style={style}
    paths={paths}
  />
);
