import type { Ref } from 'react';
import { WebView as PlatformWebView, type WebViewProps } from 'react-native-webview';

/** What can be done with a page that is shown. */
export interface ShownPage {
  injectJavaScript: (script: string) => void;
  /** Reaches the page as a message event. */
  postMessage: (text: string) => void;
  goBack: () => void;
  reload: () => void;
}

export interface PageProps extends WebViewProps {
  ref?: Ref<ShownPage>;
}

export const WebView = ({ ref, ...props }: PageProps) => (
  <PlatformWebView ref={ref as Ref<PlatformWebView>} {...props} />
);
