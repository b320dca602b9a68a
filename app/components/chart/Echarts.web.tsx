import { useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import type { ChartProps } from './Echarts';
import { frame } from './frame';

export type { ChartProps };

/** A chart drawn straight into the page, by a library that is loaded with the first one. */
export function Echarts({ option, style }: ChartProps) {
  const box = useRef<ViewInstance>(null);
  const chart = useRef<Promise<ReturnType<typeof import('./library').chartIn>>>(undefined);
  const data = JSON.stringify(option);

  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    const mine = import('./library').then(({ chartIn }) => chartIn(element));
    chart.current = mine;
    const fitting = new ResizeObserver(() => mine.then(made => made.fit()));
    fitting.observe(element);
    return () => {
      fitting.disconnect();
      mine.then(made => made.remove());
    };
  }, []);

  useEffect(() => {
    chart.current?.then(made => made.show(JSON.parse(data)));
  }, [data]);

  return <View ref={box} style={frame(style)} />;
}
