import type { DrawnPath } from '../../core/controls/Drawing';

export const white = '#FFFFFF';
export const mist = '#EEF4F6';
export const pale = '#D5F1F0';
export const softColour = '#9EDFDC';
export const teal = '#35BFBB';

/** A rectangle with round corners. */
export function block(x: number, y: number, width: number, height: number, round = 0): string {
  const [right, bottom] = [x + width, y + height];
  const corner = (toX: number, toY: number) => `A${round} ${round} 0 0 1 ${toX} ${toY}`;
  return [
    `M${x + round} ${y}H${right - round}${corner(right, y + round)}`,
    `V${bottom - round}${corner(right - round, bottom)}`,
    `H${x + round}${corner(x, bottom - round)}`,
    `V${y + round}${corner(x + round, y)}Z`,
  ].join('');
}

export const oval = (x: number, y: number, wide: number, high = wide) =>
  `M${x - wide} ${y}a${wide} ${high} 0 1 1 ${2 * wide} 0a${wide} ${high} 0 1 1 ${-2 * wide} 0Z`;

export const line = (x: number, y: number, width: number) => block(x, y, width, 4, 2);

export const fill = (colour: string, ...shapes: string[]): DrawnPath => ({
  d: shapes.join(''),
  fill: colour,
});
