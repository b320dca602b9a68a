import { useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { WebView } from '../../platform/WebView';

/** Tells the app its height whenever that changes, as it does when a late image arrives. */
const pageOf = (fragment: string) => `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
  * { max-width: 100%; height: auto; }
  body, p { margin: 0; padding: 0; }
  body { overflow-x: hidden; font-family: system-ui, sans-serif; }
  img { width: 100%; }
</style>
</head>
<body>
<div>${fragment}</div>
<script>
  new ResizeObserver(() =>
    window.ReactNativeWebView.postMessage(String(document.body.clientHeight)),
  ).observe(document.body);
</script>
</body>
</html>`;

interface Props {
  html?: string;
  style?: StyleProp<ViewStyle>;
}

/** A fragment of HTML in its own page, as high as its content. */
export function RenderHtml({ html = '', style }: Props) {
  const [height, setHeight] = useState(100);
  const source = useMemo(() => ({ html: pageOf(html) }), [html]);
  return (
    <View style={[style, { height }]}>
      <WebView
        source={source}
        scalesPageToFit
        scrollEnabled={false}
        mixedContentMode="always"
        onMessage={event => {
          const reported = Number(event.nativeEvent.data);
          if (reported > 0) setHeight(reported);
        }}
      />
    </View>
  );
}
