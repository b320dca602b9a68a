import type { Ref } from 'react';
import {
  BareWebView as PlatformWebView,
  type ShownPage,
  type WebViewPageProps,
} from '../platform/WebView';

interface Props extends Omit<WebViewPageProps, 'ref'> {
  /** Gets functions that reload the page, run a script in it or send it a message. */
  refs?: Ref<ShownPage>;
}

/** Shows a web page. Screens that show nothing else use `WebPage`. */
export const WebView = ({ refs, ...props }: Props) => <PlatformWebView ref={refs} {...props} />;
