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
  /** The SVG view box. */
  box: string;
  paths: DrawnPath[];
}

const icons: Record<string, Icon> = table;

/** Names also come from back ends, so inherited properties like `toString` must not count as icons. */
export const iconNamed = (name: string): Icon | undefined =>
  Object.hasOwn(icons, name) ? icons[name] : undefined;

export const iconNames = Object.keys(icons);
