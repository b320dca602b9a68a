import { memo, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Dimensions, View, type ViewInstance } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useLatest } from '../../core/frames/useLatest';
import { type Scrolling, ScrollingContext } from './scrolling';

interface Props<Line> {
  of: Line[];
  children: (line: Line, place: number) => ReactNode;
}

/** Lines are drawn in parts of so many; the first two parts at once. */
const size = 10;
const first = [0, size];

const Part = memo(({ of, children, from }: Props<unknown> & { from: number }) =>
  of.slice(from, from + size).map((line, at) => children(line, from + at)),
);

/** Draws the parts near what the user sees, and keeps them. The others are space of the same height. */
function Long({ of, children, heights, hearers }: Props<unknown> & Scrolling) {
  const box = useRef<ViewInstance>(null);
  const [drawn, setDrawn] = useState(first);
  // A page may have several such lists, which their lengths tell apart.
  const nameOf = (from: number) => `${from} of ${of.length}`;
  /** The height of the second part: the first one may hold a title, too. */
  const [height = 0, setHeight] = useState(heights.get(nameOf(size)));
  /** The measured heights of the parts that are drawn. */
  const seen = useRef(new Map<number, number>()).current;
  const roomFor = (from: number) =>
    seen.get(from) ??
    heights.get(nameOf(from)) ??
    (height * Math.min(size, of.length - from)) / size;
  const parts = of.flatMap((_, at) => (at % size ? [] : [at]));

  const look = useLatest(() =>
    box.current?.measureInWindow((_x, top, _width, shown) => {
      // Behind another page there is nothing to measure.
      if (!shown || !height) return;
      const window = Dimensions.get('window').height;
      let end = top;
      const near = parts.filter(from => {
        const start = end;
        end += roomFor(from);
        return end > -window && start < 2 * window;
      });
      setDrawn(was => {
        const more = near.filter(from => !was.includes(from));
        return more.length ? [...was, ...more] : was;
      });
    }),
  );
  useEffect(() => {
    const hear = () => look.current();
    hearers.add(hear);
    const resizing = Dimensions.addEventListener('change', hear);
    return () => {
      resizing.remove();
      hearers.delete(hear);
    };
  }, [hearers, look]);

  return (
    <View ref={box} onLayout={() => look.current()}>
      {parts.map(from =>
        drawn.includes(from) ? (
          <View
            key={from}
            onLayout={({ nativeEvent: { layout } }) => {
              if (!layout.height) return;
              seen.set(from, layout.height);
              heights.set(nameOf(from), layout.height);
              if (from === size) setHeight(layout.height);
            }}
          >
            <Part of={of} from={from}>
              {children}
            </Part>
          </View>
        ) : (
          <View key={from} style={s.h_(roomFor(from))} />
        ),
      )}
    </View>
  );
}

/**
 * All lines of a document, which may have hundreds. Where the page tells how it scrolls, those far from
 * what the user sees are drawn when they come near.
 */
export function Lines<Line>({ of, children }: Props<Line>) {
  const scrolling = use(ScrollingContext);
  // Decided once: to switch while the user adds lines would lose what is being typed.
  const [long] = useState(of.length > 2 * size);
  if (!scrolling || !long) return of.map(children);
  return (
    <Long of={of} {...scrolling}>
      {children as Props<unknown>['children']}
    </Long>
  );
}
