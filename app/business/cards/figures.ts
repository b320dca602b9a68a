import { toNumber } from '../../components/screen/figures';

/**
 * Formats a number with the given decimals, and rounds exact halves away from zero. On phones,
 * `toFixed` would round them to the even digit.
 */
export function withDecimals(value: unknown, decimals = 1): string {
  const exact = toNumber(value);
  const steps = 10 ** decimals;
  const isHalf =
    Number.isInteger(exact * 2 ** (decimals + 1)) && Math.abs(exact * steps) % 1 === 0.5;
  const rounded = isHalf ? (Math.sign(exact) * Math.ceil(Math.abs(exact) * steps)) / steps : exact;
  // Turns "-0.0" into "0.0".
  return rounded.toFixed(decimals).replace(/^-(?=[0.]+$)/, '');
}

/** The back end's own text, or "0" if the value is missing or empty. */
export const asSent = (value: unknown) => (value ? String(value) : '0');

/** The number at the beginning of a text: 85.2 in "85.2%". 0 if there is none. */
export const leadingNumber = (text: unknown) => Number.parseFloat(String(text)) || 0;

export type Trend = 'rise' | 'decline' | undefined;

/** The ways in which back ends mark rises and declines. */
export const trendBy = {
  number(value: unknown): Trend {
    const change = toNumber(value);
    if (!change) return undefined;
    return change > 0 ? 'rise' : 'decline';
  },
  /** 1 is a rise, 0 a decline. */
  flag(value: unknown): Trend {
    if (value === undefined || value === null) return undefined;
    return ({ 0: 'decline', 1: 'rise' } as const)[Number(value)];
  },
  /** 1 is a rise, everything else a decline. */
  flagOrDecline: (value: unknown): Trend => (Number(value) === 1 ? 'rise' : 'decline'),
  sign: (text: unknown): Trend => (String(text ?? '').startsWith('+') ? 'rise' : 'decline'),
};

/** The half ring goes from the left end of this circle over its top to the right end. */
const ring = { x: 500, y: 900, radius: 700 };

/** The SVG path of the half ring up to a percentage, or of the dot at its end. */
export function arcPath(percentage: unknown, mode: 'arc' | 'dot'): string {
  const percent = Math.min(100, Math.max(0, Number(percentage)));
  const angle = Math.PI * (1 + percent / 100);
  const x = ring.x + ring.radius * Math.cos(angle);
  const y = ring.y + ring.radius * Math.sin(angle);
  if (!x || !y) return '';
  const [start, end, radii] = [
    mode === 'arc' ? [ring.x - ring.radius, ring.y] : [x, y],
    [x, y],
    [ring.radius, ring.radius],
  ].map(pair => pair.map(coordinate => coordinate.toFixed(4)).join(' '));
  return `M ${start} A ${radii} 0 0 1 ${end}`;
}
