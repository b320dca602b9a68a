import type { FilterOption } from './fields';

/** Chinese characters are twice as wide as Latin ones. */
const widthOf = (text: string) =>
  [...text].reduce((width, character) => width + (character.charCodeAt(0) > 128 ? 2 : 1), 0);

/** The number of columns in which the longest name fits. */
export function columns(options: FilterOption[]): number {
  const names = options.map(({ name }) => String(name ?? ''));
  const width = widthOf(
    names.reduce((best, name) => (name.length > best.length ? name : best), ''),
  );
  if (width === 1) return 6;
  if (width > 24) return 1;
  return width > 15 ? 2 : 3;
}
