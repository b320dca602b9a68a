/*
 * Builds SVG path strings for simple shapes, which `fill` joins into one path of a single colour.
 */
import type { DrawnPath } from '../../core/controls/Drawing';

export const white = '#FFFFFF';
export const mist = '#EEF4F6';
export const pale = '#D5F1F0';
export const softColour = '#9EDFDC';
export const teal = '#35BFBB';

/** A rectangle with round corners. */
export function block(x: number, y: number, width: number, height: number, radius = 0): string {
  // The radius must not exceed half of either side, or the straight edges would run backwards.
  const [right, bottom] = [x + width, y + height];
  const corner = (toX: number, toY: number) => `A${radius} ${radius} 0 0 1 ${toX} ${toY}`;
  return [
    `M${x + radius} ${y}H${right - radius}${corner(right, y + radius)}`,
    `V${bottom - radius}${corner(right - radius, bottom)}`,
    `H${x + radius}${corner(x, bottom - radius)}`,
    `V${y + radius}${corner(x + radius, y)}Z`,
  ].join('');
}

/**
 * Two half turns, because a single arc can't end where it starts.
 */
export const oval = (x: number, y: number, radiusX: number, radiusY = radiusX) =>
  `M${x - radiusX} ${y}a${radiusX} ${radiusY} 0 1 1 ${2 * radiusX} 0a${radiusX} ${radiusY} 0 1 1 ${-2 * radiusX} 0Z`;

/**
 * `y` is the top edge; radius 2 at height 4 makes the ends half circles.
 */
export const line = (x: number, y: number, width: number) => block(x, y, width, 4, 2);

export const fill = (colour: string, ...shapes: string[]): DrawnPath => ({
  d: shapes.join(''),
  fill: colour,
});
