import { memo, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Dimensions, View, type ViewInstance } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useLatest } from '../../core/frames/useLatest';
import { type Scrolling, ScrollingContext } from './scrolling';

interface Props<Line> {
  of: Line[];
  children: (line: Line, index: number) => ReactNode;
}

/** Lines are rendered in groups of this size, at first two groups. */
const groupSize = 10;
const firstGroups = [0, groupSize];

const Group = memo(({ of, children, from }: Props<unknown> & { from: number }) =>
  of.slice(from, from + groupSize).map((line, index) => children(line, from + index)),
);

/**
 * Renders the groups near the visible area, and keeps them. The others are empty space of the same height.
 */
function LongList({ of, children, heights, listeners }: Props<unknown> & Scrolling) {
  const box = useRef<ViewInstance>(null);
  const [rendered, setRendered] = useState(firstGroups);
  // A page may have several lists. They are distinguished by their lengths.
  const nameOf = (from: number) => `${from} of ${of.length}`;
  /** The height of the second group, because the first may also contain a title. */
  const [height = 0, setHeight] = useState(heights.get(nameOf(groupSize)));
  const measuredHeights = useRef(new Map<number, number>()).current;
  const heightOf = (from: number) =>
    measuredHeights.get(from) ??
    heights.get(nameOf(from)) ??
    (height * Math.min(groupSize, of.length - from)) / groupSize;
  const groups = of.flatMap((_, index) => (index % groupSize ? [] : [index]));

  const renderVisible = useLatest(() =>
    box.current?.measureInWindow((_x, top, _width, boxHeight) => {
      // Behind another page nothing can be measured.
      if (!boxHeight || !height) return;
      const window = Dimensions.get('window').height;
      let end = top;
      const visibleGroups = groups.filter(from => {
        const start = end;
        end += heightOf(from);
        return end > -window && start < 2 * window;
      });
      setRendered(previous => {
        const newGroups = visibleGroups.filter(from => !previous.includes(from));
        return newGroups.length ? [...previous, ...newGroups] : previous;
      });
    }),
  );
  useEffect(() => {
    const listener = () => renderVisible.current();
    listeners.add(listener);
    const subscription = Dimensions.addEventListener('change', listener);
    return () => {
      subscription.remove();
      listeners.delete(listener);
    };
  }, [listeners, renderVisible]);

  return (
    <View ref={box} onLayout={() => renderVisible.current()}>
      {groups.map(from =>
        rendered.includes(from) ? (
          <View
            key={from}
            onLayout={({ nativeEvent: { layout } }) => {
              if (!layout.height) return;
              measuredHeights.set(from, layout.height);
              heights.set(nameOf(from), layout.height);
              if (from === groupSize) setHeight(layout.height);
            }}
          >
            <Group of={of} from={from}>
              {children}
            </Group>
          </View>
        ) : (
          <View key={from} style={s.h_(heightOf(from))} />
        ),
      )}
    </View>
  );
}

/**
 * All lines of a document, which may have hundreds. If the page reports scrolling, lines are only rendered
 * when the user comes near them.
 */
export function Lines<Line>({ of, children }: Props<Line>) {
  const scrolling = use(ScrollingContext);
  // Decided once, because switching while the user adds lines would lose typed text.
  const [isLong] = useState(of.length > 2 * groupSize);
  if (!scrolling || !isLong) return of.map(children);
  return (
    <LongList of={of} {...scrolling}>
      {children as Props<unknown>['children']}
    </LongList>
  );
}
