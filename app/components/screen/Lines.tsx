import { memo, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Dimensions, View, type ViewInstance } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useCurrent } from '../../core/frames/useCurrent';
import { type Scrolling, ScrollingContext } from './scrolling';

interface Props<Line> {
  of: Line[];
  children: (line: Line, place: number) => ReactNode;
}

/** Lines are drawn so many at a time, and twice as many at once. */
const size = 10;
const first = [0, size];

const Part = memo(({ of, children, from }: Props<unknown> & { from: number }) =>
  of.slice(from, from + size).map((line, at) => children(line, from + at)),
);

/** Only what the user is near to is drawn, and stays; the rest has its room already. */
function Long({ of, children, heights, hearers }: Props<unknown> & Scrolling) {
  const box = useRef<ViewInstance>(null);
  const [drawn, setDrawn] = useState(first);
  // A page may hold several documents.
  const nameOf = (from: number) => `${from} of ${of.length}`;
  /** Of a part like most others: the first may stand under a title. */
  const [height = 0, setHeight] = useState(heights.get(nameOf(size)));
  /** What is drawn is as high as it is, however many lines there are by now. */
  const seen = useRef(new Map<number, number>()).current;
  const roomFor = (from: number) =>
    seen.get(from) ??
    heights.get(nameOf(from)) ??
    (height * Math.min(size, of.length - from)) / size;
  const parts = of.flatMap((_, at) => (at % size ? [] : [at]));

  const look = useCurrent(() =>
    box.current?.measureInWindow((_x, top, _width, shown) => {
      // Behind another page nobody is near to anything.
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
  // One that grows by hand stays as it is: what is being filled in mustn't begin anew.
  const [long] = useState(of.length > 2 * size);
  if (!scrolling || !long) return of.map(children);
  return (
    <Long of={of} {...scrolling}>
      {children as Props<unknown>['children']}
    </Long>
  );
}
