import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import type { ChartProps } from './Echarts';

export type { ChartProps };

/** A chart drawn straight into the page, by a library that is loaded with the first one. */
export function Echarts({ option, style }: ChartProps) {
  const frame = useRef<View>(null);
  const chart = useRef<Promise<ReturnType<typeof import('./library').chartIn>>>(undefined);
  const data = JSON.stringify(option);

  useEffect(() => {
    const box = frame.current as unknown as HTMLElement;
    const mine = import('./library').then(({ chartIn }) => chartIn(box));
    chart.current = mine;
    const fitting = new ResizeObserver(() => mine.then(made => made.fit()));
    fitting.observe(box);
    return () => {
      fitting.disconnect();
      mine.then(made => made.remove());
    };
  }, []);

  useEffect(() => {
    chart.current?.then(made => made.show(JSON.parse(data)));
  }, [data]);

  return <View ref={frame} style={[s.uf1, style]} />;
}
