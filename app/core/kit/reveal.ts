import type { ScrollViewInstance, ViewInstance } from 'react-native';

export type MeasurablePart = Pick<ViewInstance, 'measureInWindow'> | null | undefined;

/** The types of React Native lack `getInnerViewRef`. */
export type Scroll = ScrollViewInstance & { getInnerViewRef: () => MeasurablePart };

const positionOf = (part: MeasurablePart) =>
  new Promise<{ top: number; bottom: number }>(resolve =>
    part?.measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height })),
  );

/** The height of a text field, which must be visible above its suggestions. */
const lineHeight = 60;

/** Scrolls until a part of the page is visible, with the line above it. */
export async function reveal(scroll: ScrollViewInstance | null, part: MeasurablePart) {
  const page = scroll as Scroll;
  const [frame, content, shown] = await Promise.all([
    positionOf(page.getNativeScrollRef()),
    positionOf(page.getInnerViewRef()),
    positionOf(part),
  ]);
  const above = shown.top - frame.top - lineHeight;
  const below = Math.min(shown.bottom - frame.bottom, above);
  const distance = shown.top < frame.top ? above : Math.max(0, below);
  if (distance) page.scrollTo({ y: Math.max(0, frame.top - content.top + distance) });
}
