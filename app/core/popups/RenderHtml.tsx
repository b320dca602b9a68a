import { useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { BareWebView } from '../../platform/WebView';
import { NavigationService } from '../NavigationService';
import { parseJson } from '../request';
import { showImages } from './showImages';

/**
 * Tags that show other sites without a tap, or send them what is typed. Renaming them makes them harmless.
 */
const unsafeTags = /<(?=(base|embed|form|frame|iframe|meta|object)\b)/gi;

/**
 * Reports its height whenever that changes, for instance after an image has loaded, and each tap on a link
 * or a picture. Scripts in the text itself don't run, because they could send the same messages.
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
  /* Tables may be wider than a phone. Up and down, only the page around them scrolls. */
  body > * { overflow-x: auto; overflow-y: hidden; }
  a { color: #00AAA6; }
  img:not([width]) { width: 100%; }
  /* Editors save the size of a picture as its style, which would distort it here. */
  img { height: auto !important; }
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
<div>${fragment.replace(unsafeTags, '<x-')}</div>
</body>
</html>`;

/**
 * Addresses that start at the root of the site. In browsers some sites are below a path, so the first slash
 * is removed.
 */
const rootSlashes = /( (?:src|href)=["'])\/(?!\/)/gi;

interface PageMessage {
  height?: number;
  link?: string;
  urls?: string[];
  at?: number;
}

interface Props {
  html?: string;
  /** The site to which relative addresses belong. */
  base?: string;
  /** Opens a link. Default: as a page without a session. */
  openLink?: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}

const openPublicPage = (url: string) => NavigationService.navigate('PublicWebview', { url });

/**
 * Shows HTML in a view that is as high as its content. Links open above the page, and pictures can be
 * enlarged.
 */
export function RenderHtml({ html = '', base, openLink = openPublicPage, style }: Props) {
  const [height, setHeight] = useState(100);
  const source = useMemo(
    () => ({ html: pageOf(base ? html.replace(rootSlashes, '$1') : html, base) }),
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
          const message: PageMessage = parseJson(event.nativeEvent.data) ?? {};
          if (message.height) setHeight(message.height);
          if (message.link) openLink(message.link);
          if (message.urls) showImages(message.urls, message.at);
        }}
      />
    </View>
  );
}
