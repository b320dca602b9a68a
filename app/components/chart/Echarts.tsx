import { type ComponentProps, useMemo } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { BareWebView } from '../../platform/WebView';
import { chartPage } from './chartPage';
import { frame } from './frame';

export interface ChartProps extends ComponentProps<typeof BareWebView> {
  /** The chart library's own option record: plain data, no functions. */
  option: object;
}

/** A chart in a page that the app carries with it. An unchanged option leaves the page alone. */
export function Echarts({ option, style, ...props }: ChartProps) {
  const data = JSON.stringify(option);
  const source = useMemo(() => ({ html: chartPage(JSON.parse(data)) }), [data]);
  return (
    <View style={frame(style)}>
      <BareWebView
        scalesPageToFit
        scrollEnabled={false}
        style={s.bgColor('transparent')}
        {...props}
        originWhitelist={['*']}
        source={source}
      />
    </View>
  );
}
