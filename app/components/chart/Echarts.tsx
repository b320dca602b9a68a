import { type ComponentProps, useMemo } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { BareWebView } from '../../platform/WebView';
import { chartPage } from './chartPage';
import { chartStyle } from './chartStyle';

export interface ChartProps extends ComponentProps<typeof BareWebView> {
  /** Options of the chart library. They can't contain functions. */
  option: object;
}

/** A chart in a web view. The page is only replaced when its options change. */
export function Echarts({ option, style, ...props }: ChartProps) {
  const data = JSON.stringify(option);
  const source = useMemo(() => ({ html: chartPage(JSON.parse(data)) }), [data]);
  return (
    <View style={chartStyle(style)}>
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
