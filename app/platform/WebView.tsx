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

/** Pages are drawn for one text size, as the app's own screens are; Android's font scale would cut them. */
export const WebView = ({ ref, ...props }: PageProps) => (
  <PlatformWebView textZoom={100} ref={ref as Ref<PlatformWebView>} {...props} />
);
