export interface Bounds {
  min: number;
  max: number;
}

/** Falls back to 0–100 if the maximum isn't above the minimum. */
export function boundsOf(min = 0, max = 0): Bounds {
  const bounds = { min, max: max || 100 };
  return bounds.max > bounds.min ? bounds : { min: 0, max: 100 };
}

/** How much of the bar a value fills, from 0 to 1. */
export const shareOf = (value: number, { min, max }: Bounds) => (value - min) / (max - min);

export const valueAt = (position: number, width: number, { min, max }: Bounds) =>
  Math.round(min + (Math.min(width, Math.max(0, position)) / width) * (max - min));
