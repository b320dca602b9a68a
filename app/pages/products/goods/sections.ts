export const sections = {
  product: '商品',
  evaluate: '评价',
  parameter: '参数',
  introduction: '产品介绍',
} as const;

export type ProductSection = keyof typeof sections;

/**
 * How high each section is. A browser tells a section's height when it changes, but not that it has
 * moved because another one did: places are worked out from the heights above.
 */
export type Heights = Partial<Record<ProductSection, number>>;

const topOf = (heights: Heights, shown: ProductSection[], section: ProductSection) =>
  shown.slice(0, shown.indexOf(section)).reduce((sum, above) => sum + (heights[above] ?? 0), 0);

/** Height of the bar that covers the top of the page once it scrolls, under the status bar. */
const barHeight = 96;

/** The section under the bar, of those that the page has. */
export const sectionAt = (
  heights: Heights,
  shown: ProductSection[],
  offset: number,
  statusBar: number,
) =>
  shown.findLast(
    section => topOf(heights, shown, section) <= offset + statusBar + barHeight + 1,
  ) as ProductSection;

export const offsetOf = (
  heights: Heights,
  shown: ProductSection[],
  section: ProductSection,
  statusBar: number,
) => Math.max(0, topOf(heights, shown, section) - statusBar - barHeight);

/** The small player: armed above, shown below the first screen, and spent once it was closed. */
export type Mini = 'unarmed' | 'armed' | 'shown' | 'spent';

const firstScreen = 200;

export function miniAt(was: Mini, offset: number, hasVideo: boolean): Mini {
  const below = offset > firstScreen;
  if (was === 'shown') return below ? was : 'armed';
  if (was === 'spent' || offset < firstScreen) return was;
  return below && hasVideo && was === 'armed' ? 'shown' : 'armed';
}
