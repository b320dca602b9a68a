import { useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { ledOn } from './browserHistory';
import type { WebViewPageProps } from './WebView';

export type { ShownPage, WebViewPageProps } from './WebView';

/** Gives a page of our own the same way to talk to the app as on a phone. */
const bridge = `
  window.ReactNativeWebView = { postMessage: text => parent.postMessage(String(text), '*') };
  addEventListener('message', ({ source, data }) => source === parent && data.run && (0, eval)(data.run));
`;

const script = (code = '') => `<script>${code.replace(/<\/script/gi, '<\\/script')}</script>`;

/** Frames without an origin: their scripts reach neither the app's page nor what it keeps. */
const strange = 'allow-scripts allow-forms allow-popups';

function addressOf(uri: string) {
  const { protocol, href, origin } = new URL(uri, location.href);
  // "javascript:" would run in the app's own page.
  if (!/^https?:$/.test(protocol)) return {};
  return {
    src: href,
    sandbox: origin === location.origin ? strange : `${strange} allow-same-origin allow-downloads`,
  };
}

/** The phone's web view, as a frame. Scripts can be put only into pages given as a text. */
export function BareWebView(props: WebViewPageProps) {
  const { ref, source, onMessage, onLoadEnd, scrollEnabled = true, style } = props;
  const { injectedJavaScript, injectedJavaScriptBeforeContentLoaded } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const loads = useRef(0);
  const leave = useRef<() => void>(undefined);
  useEffect(() => () => leave.current?.(), []);
  const html = source && 'html' in source ? source.html : undefined;
  const uri = source && 'uri' in source ? source.uri : undefined;

  const page = useMemo(() => {
    if (uri) return addressOf(uri);
    const before = script(bridge + (injectedJavaScriptBeforeContentLoaded ?? ''));
    const srcDoc = `<!doctype html>${before}${html ?? ''}${script(injectedJavaScript)}`;
    return { srcDoc, sandbox: strange };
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
        // Another site's page doesn't let its history be read.
      }
    },
    reload: () => {
      const shown = frame.current;
      if (shown?.srcdoc) shown.srcdoc = String(shown.srcdoc);
      else if (shown) shown.src = String(shown.src);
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
        onLoad={() => {
          loads.current += 1;
          if (loads.current === 2) leave.current = ledOn();
          onLoadEnd?.({} as Parameters<typeof onLoadEnd>[0]);
        }}
      />
    </View>
  );
}
