import { useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { chartStyle } from './chartStyle';
import type { ChartProps } from './Echarts';

export type { ChartProps };

/** A chart that is part of the page. The chart library is loaded with the first one. */
export function Echarts({ option, style }: ChartProps) {
  const box = useRef<ViewInstance>(null);
  const chart = useRef<Promise<ReturnType<typeof import('./library').chartIn>>>(undefined);
  const data = JSON.stringify(option);

  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    const loading = import('./library').then(({ chartIn }) => chartIn(element));
    chart.current = loading;
    const resizeObserver = new ResizeObserver(() => loading.then(instance => instance.fit()));
    resizeObserver.observe(element);
    return () => {
      resizeObserver.disconnect();
      loading.then(instance => instance.remove());
    };
  }, []);

  useEffect(() => {
    chart.current?.then(instance => instance.show(JSON.parse(data)));
  }, [data]);

  return <View ref={box} style={chartStyle(style)} />;
}
