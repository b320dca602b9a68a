import { unstable_createElement as element } from 'react-native-web';
import type { DrawingProps } from './Drawing';

/** Browsers draw SVGs themselves, without the drawing library of the phones. */
export const Drawing = ({ box, width, height, style, paths }: DrawingProps) =>
  element('svg', {
    viewBox: box,
    width,
    height,
    style: [{ flexShrink: 0 }, style, { width, height }],
    'aria-hidden': true,
    children: paths.map((path, layer) => <path key={layer} {...path} />),
  });
