import type { Ref } from 'react';
import {
  BareWebView as PlatformWebView,
  type ShownPage,
  type WebViewPageProps,
} from '../platform/WebView';

interface Props extends Omit<WebViewPageProps, 'ref'> {
  /** Gets what can be done with the page: reload it, run a script in it, send it a message. */
  refs?: Ref<ShownPage>;
}

/** Any page of the web; screens that only show one are a `WebPage`. */
export const WebView = ({ refs, ...props }: Props) => <PlatformWebView ref={refs} {...props} />;
