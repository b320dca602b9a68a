import { type Ref, useState } from 'react';
import { WebView as PlatformWebView, type WebViewProps } from 'react-native-webview';

/** The methods of the web page that is shown. */
export interface ShownPage {
  injectJavaScript: (script: string) => void;
  /** The page receives the text as a `message` event. */
  postMessage: (text: string) => void;
  goBack: () => void;
  reload: () => void;
}

export interface WebViewPageProps extends WebViewProps {
  ref?: Ref<ShownPage>;
}

/**
 * Web pages ignore Android's font scale, as the app's own screens do: larger texts would be cut off.
 * If the phone runs out of memory and stops a page, mostly in the background, it is loaded again.
 */
export function BareWebView({ ref, ...props }: WebViewPageProps) {
  const [restarts, setRestarts] = useState(0);
  const restart = () => setRestarts(count => count + 1);
  return (
    <PlatformWebView
      key={restarts}
      textZoom={100}
      // Makes Android open links to new windows in this one; a new window would never be shown.
      setSupportMultipleWindows={false}
      ref={ref as Ref<PlatformWebView<object>>}
      onContentProcessDidTerminate={restart}
      onRenderProcessGone={restart}
      {...props}
    />
  );
}
