import type { ScrollViewInstance, ViewInstance } from 'react-native';

export type MeasurablePart = Pick<ViewInstance, 'measureInWindow'> | null | undefined;

/** Its types leave out what holds the content. */
export type Scroll = ScrollViewInstance & { getInnerViewRef: () => MeasurablePart };

const placeOf = (part: MeasurablePart) =>
  new Promise<{ top: number; bottom: number }>(tell =>
    part?.measureInWindow((_x, top, _width, height) => tell({ top, bottom: top + height })),
  );

/** Room for the line with the text field, above the suggestions for it. */
const line = 60;

/** Scrolls as far as it takes to see what lies beyond the page's edge, and the line above it. */
export async function reveal(scroll: ScrollViewInstance | null, part: MeasurablePart) {
  const page = scroll as Scroll;
  const [frame, content, shown] = await Promise.all([
    placeOf(page.getNativeScrollRef()),
    placeOf(page.getInnerViewRef()),
    placeOf(part),
  ]);
  const above = shown.top - frame.top - line;
  const below = Math.min(shown.bottom - frame.bottom, above);
  const way = shown.top < frame.top ? above : Math.max(0, below);
  if (way) page.scrollTo({ y: Math.max(0, frame.top - content.top + way) });
}
