import { type ComponentProps, useMemo } from 'react';
import { WebView } from '../../platform/WebView';
import { chartPage } from './chartPage';

export interface ChartProps extends ComponentProps<typeof WebView> {
  /** The chart library's own option record: plain data, no functions. */
  option: object;
}

/** A chart in a page that the app carries with it. An unchanged option leaves the page alone. */
export function Echarts({ option, ...props }: ChartProps) {
  const data = JSON.stringify(option);
  const source = useMemo(() => ({ html: chartPage(JSON.parse(data)) }), [data]);
  return (
    <WebView
      scalesPageToFit
      scrollEnabled={false}
      {...props}
      originWhitelist={['*']}
      source={source}
    />
  );
}
