import table from './table.json';

export interface DrawnPath {
  /** SVG path data. */
  d: string;
  fill: string;
  stroke?: string;
  strokeWidth?: number;
  strokeLinecap?: 'round';
}

interface Icon {
  /** The part of the drawing that is shown, as an SVG view box. */
  box: string;
  paths: DrawnPath[];
}

const icons: Record<string, Icon> = table;

/** Names come from back ends too, so only the table's own entries count. */
export const iconNamed = (name: string): Icon | undefined =>
  Object.hasOwn(icons, name) ? icons[name] : undefined;

export const iconNames = Object.keys(icons);
