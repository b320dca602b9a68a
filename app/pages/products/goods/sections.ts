export const sections = {
  product: '商品',
  evaluate: '评价',
  parameter: '参数',
  introduction: '产品介绍',
} as const;

export type ProductSection = keyof typeof sections;

/**
 * Height of each section. Positions are calculated from the heights above, because a browser
 * reports when a section's height changes, but not when it moves.
 */
export type Heights = Partial<Record<ProductSection, number>>;

const topOf = (heights: Heights, visibleSections: ProductSection[], section: ProductSection) =>
  visibleSections
    .slice(0, visibleSections.indexOf(section))
    .reduce((sum, previousSection) => sum + (heights[previousSection] ?? 0), 0);

/** Height of the header that covers the page once it is scrolled, without the status bar. */
const headerHeight = 96;

/** The section directly below the header. */
export const sectionAt = (
  heights: Heights,
  visibleSections: ProductSection[],
  offset: number,
  statusBar: number,
) =>
  visibleSections.findLast(
    section => topOf(heights, visibleSections, section) <= offset + statusBar + headerHeight + 1,
  ) as ProductSection;

export const offsetOf = (
  heights: Heights,
  visibleSections: ProductSection[],
  section: ProductSection,
  statusBar: number,
) => Math.max(0, topOf(heights, visibleSections, section) - statusBar - headerHeight);

/**
 * The mini player is 'shown' below the first screen. It is 'unarmed' until the page was scrolled
 * there, 'armed' when it may be shown, and 'spent' once the user has closed it.
 */
export type MiniPlayerState = 'unarmed' | 'armed' | 'shown' | 'spent';

const firstScreen = 200;

export function nextMiniPlayer(
  previous: MiniPlayerState,
  offset: number,
  hasVideo: boolean,
): MiniPlayerState {
  const isBelowFirstScreen = offset > firstScreen;
  if (previous === 'shown') return isBelowFirstScreen ? previous : 'armed';
  if (previous === 'spent' || offset < firstScreen) return previous;
  return isBelowFirstScreen && hasVideo && previous === 'armed' ? 'shown' : 'armed';
}
