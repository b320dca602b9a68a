import { useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { onFrameNavigated } from './browserHistory';
import type { WebViewPageProps } from './WebView';

export type { ShownPage, WebViewPageProps } from './WebView';

/** Lets our own pages exchange messages with the app in the same way as on phones. */
const bridge = `
  window.ReactNativeWebView = { postMessage: text => parent.postMessage(String(text), '*') };
  addEventListener('message', ({ source, data }) => source === parent && data.run && (0, eval)(data.run));
`;

const script = (code = '') => `<script>${code.replace(/<\/script/gi, '<\\/script')}</script>`;

/** Frames without an origin: their scripts can access neither the app's page nor its storage. */
const isolated = 'allow-scripts allow-forms allow-popups';

function addressOf(uri: string) {
  const { protocol, href, origin } = new URL(uri, location.href);
  // A "javascript:" address would run in the app's own page.
  if (!/^https?:$/.test(protocol)) return {};
  return {
    src: href,
    sandbox:
      origin === location.origin ? isolated : `${isolated} allow-same-origin allow-downloads`,
  };
}

/**
 * Chromium can leave an iframe blank if its first page leads to another one at once. Laying it out again shows
 * the page; its scroll position and focus stay.
 */
function layOutAgain(frame: HTMLIFrameElement) {
  frame.style.display = 'none';
  frame.getBoundingClientRect();
  frame.style.display = '';
}

/** The web view as an iframe. Scripts can only be injected into pages that are passed as HTML. */
export function BareWebView(props: WebViewPageProps) {
  const { ref, source, onMessage, onLoadEnd, scrollEnabled = true, style } = props;
  const { injectedJavaScript, injectedJavaScriptBeforeContentLoaded } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const loadCount = useRef(0);
  const onRemoved = useRef<() => void>(undefined);
  useEffect(() => () => onRemoved.current?.(), []);
  const html = source && 'html' in source ? source.html : undefined;
  const uri = source && 'uri' in source ? source.uri : undefined;

  const page = useMemo(() => {
    if (uri) return addressOf(uri);
    const before = script(bridge + (injectedJavaScriptBeforeContentLoaded ?? ''));
    const srcDoc = `<!doctype html>${before}${html ?? ''}${script(injectedJavaScript)}`;
    return { srcDoc, sandbox: isolated };
  }, [uri, html, injectedJavaScript, injectedJavaScriptBeforeContentLoaded]);

  useEffect(() => {
    function onPosted({ source, data, origin }: MessageEvent) {
      if (source !== frame.current?.contentWindow || typeof data !== 'string') return;
      onMessage?.({ nativeEvent: { data, url: origin } } as Parameters<typeof onMessage>[0]);
    }
    window.addEventListener('message', onPosted);
    return () => window.removeEventListener('message', onPosted);
  }, [onMessage]);

  const send = (message: unknown) => frame.current?.contentWindow?.postMessage(message, '*');
  useImperativeHandle(ref, () => ({
    injectJavaScript: code => send({ run: code }),
    postMessage: send,
    goBack: () => {
      try {
        frame.current?.contentWindow?.history.back();
      } catch {
        // The history of another site's page isn't accessible.
      }
    },
    reload: () => {
      const element = frame.current;
      if (element?.srcdoc) element.srcdoc = String(element.srcdoc);
      else if (element) element.src = String(element.src);
    },
  }));

  return (
    <View style={[{ flex: 1, overflow: 'hidden' }, style]}>
      <iframe
        ref={frame}
        title="网页"
        {...page}
        scrolling={scrollEnabled ? undefined : 'no'}
        allow={`fullscreen${props.geolocationEnabled ? '; geolocation' : ''}`}
        style={{ border: 0, width: '100%', height: '100%' }}
        onLoad={({ currentTarget }) => {
          layOutAgain(currentTarget);
          loadCount.current += 1;
          if (loadCount.current === 2) onRemoved.current = onFrameNavigated();
          onLoadEnd?.({} as Parameters<typeof onLoadEnd>[0]);
        }}
      />
    </View>
  );
}
