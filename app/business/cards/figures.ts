import { number } from '../../components/screen/figures';

/**
 * A number with so many decimals, an exact half rounded away from zero. Phones' script engines
 * round such a half to the even digit by themselves.
 */
export function fixed(value: unknown, decimals = 1): string {
  const exact = number(value);
  const steps = 10 ** decimals;
  const half = Number.isInteger(exact * 2 ** (decimals + 1)) && Math.abs(exact * steps) % 1 === 0.5;
  const rounded = half ? (Math.sign(exact) * Math.ceil(Math.abs(exact) * steps)) / steps : exact;
  // What rounds to nothing has no sign.
  return rounded.toFixed(decimals).replace(/^-(?=[0.]+$)/, '');
}

/** A text of the back end as it stands; "0" for what is missing or nothing. */
export const asSent = (value: unknown) => (value ? String(value) : '0');

/** The number that a text begins with: 85.2 of "85.2%"; 0 without one. */
export const lead = (text: unknown) => Number.parseFloat(String(text)) || 0;

export type Trend = 'rise' | 'decline' | undefined;

/** How the back ends tell a rise from a decline. */
export const trendBy = {
  number(value: unknown): Trend {
    const change = number(value);
    if (!change) return undefined;
    return change > 0 ? 'rise' : 'decline';
  },
  /** 1 for a rise, 0 for a decline, anything else for neither. */
  flag(value: unknown): Trend {
    if (value === undefined || value === null) return undefined;
    return ({ 0: 'decline', 1: 'rise' } as const)[Number(value)];
  },
  /** 1 for a rise, anything else for a decline. */
  flagOrDecline: (value: unknown): Trend => (Number(value) === 1 ? 'rise' : 'decline'),
  sign: (text: unknown): Trend => (String(text ?? '').startsWith('+') ? 'rise' : 'decline'),
};

/** The half ring runs from the left end of a circle over its top to the right end. */
const ring = { x: 500, y: 900, radius: 700 };

/** The drawing of a half ring up to so many percent, or of the dot where it ends. */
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
  ].map(pair => pair.map(place => place.toFixed(4)).join(' '));
  return `M ${start} A ${radii} 0 0 1 ${end}`;
}
