import { type Ref, useState } from 'react';
import { WebView as PlatformWebView, type WebViewProps } from 'react-native-webview';

/** What can be done with a page that is shown. */
export interface ShownPage {
  injectJavaScript: (script: string) => void;
  /** Reaches the page as a message event. */
  postMessage: (text: string) => void;
  goBack: () => void;
  reload: () => void;
}

export interface WebViewPageProps extends WebViewProps {
  ref?: Ref<ShownPage>;
}

/**
 * Pages are drawn for one text size, as the app's own screens are; Android's font scale would cut them.
 * A phone short of memory ends pages, mostly while another app is in front: they are opened anew.
 */
export function BareWebView({ ref, ...props }: WebViewPageProps) {
  const [ended, setEnded] = useState(0);
  const again = () => setEnded(times => times + 1);
  return (
    <PlatformWebView
      key={ended}
      textZoom={100}
      // Android opens links to a new window in this one: another one would never be shown.
      setSupportMultipleWindows={false}
      ref={ref as Ref<PlatformWebView<object>>}
      onContentProcessDidTerminate={again}
      onRenderProcessGone={again}
      {...props}
    />
  );
}
