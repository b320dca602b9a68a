import { useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { BareWebView } from '../../platform/WebView';
import { NavigationService } from '../NavigationService';
import { parseJson } from '../request';
import { showImages } from './showImages';

/** Tags that show other sites without a touch, or send them what is typed; harmless once renamed. */
const otherSites = /<(?=(base|embed|form|frame|iframe|meta|object)\b)/gi;

/**
 * Tells the app its height whenever that changes, as when an image loads late, and which link or picture
 * is touched. Scripts in the text itself don't run: they could send the same messages without a touch.
 */
const pageOf = (fragment: string, base?: string) => `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
${base ? `<base href="${base}">` : ''}
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
  * { max-width: 100%; height: auto; }
  body, p { margin: 0; padding: 0; }
  body { overflow-x: hidden; font-family: system-ui, sans-serif; }
  a { color: #00AAA6; }
  img:not([width]) { width: 100%; }
</style>
<script>
  const tell = message => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  const measure = new ResizeObserver(() => tell({ height: document.body.clientHeight }));
  document.addEventListener('DOMContentLoaded', () => measure.observe(document.body));
  document.addEventListener('click', event => {
    const link = event.target.closest('[href]');
    const pictures = [...document.images].filter(({ src }) => /^(http|data:image)/.test(src));
    const at = pictures.indexOf(event.target);
    const leads = link && /^http/.test(link.protocol);
    if (link ? !leads : at < 0) return;
    event.preventDefault();
    tell(leads ? { link: link.href } : { urls: pictures.map(({ src }) => src), at });
  });
</script>
<meta http-equiv="Content-Security-Policy" content="script-src 'none'">
</head>
<body>
<div>${fragment.replace(otherSites, '<x-')}</div>
</body>
</html>`;

/** From the root of its site; a browser reaches some sites below a path of its own. */
const fromRoot = /( (?:src|href)=["'])\/(?!\/)/gi;

interface PageMessage {
  height?: number;
  link?: string;
  urls?: string[];
  at?: number;
}

interface Props {
  html?: string;
  /** The site whose addresses it holds without their beginning. */
  base?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * A fragment of HTML in its own page, as high as its content. Its links open above this page, and its
 * pictures can be enlarged.
 */
export function RenderHtml({ html = '', base, style }: Props) {
  const [height, setHeight] = useState(100);
  const source = useMemo(
    () => ({ html: pageOf(base ? html.replace(fromRoot, '$1') : html, base) }),
    [html, base],
  );
  return (
    <View style={[style, { height }]}>
      <BareWebView
        source={source}
        scalesPageToFit
        scrollEnabled={false}
        mixedContentMode="always"
        onMessage={event => {
          const told: PageMessage = parseJson(event.nativeEvent.data) ?? {};
          if (told.height) setHeight(told.height);
          if (told.link) NavigationService.navigate('PublicWebview', { url: told.link });
          if (told.urls) showImages(told.urls, told.at);
        }}
      />
    </View>
  );
}
