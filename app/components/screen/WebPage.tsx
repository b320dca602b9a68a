import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Detail } from '../../core/frames/Detail';
import { Retry, Spinner } from '../../core/frames/loadStates';
import { BareWebView, type ShownPage } from '../../platform/WebView';
import { isWebAddress, onlyAtOrigin, originOf } from './origins';
import { Page, type PageProps } from './Page';
import { Pill } from './Pill';

interface Trusted {
  /** Only this site gets scripts, and may send messages: "https://portal.example". */
  origin: string;
  /** Scripts for its pages: `before` runs before their own, `script` after loading. */
  before?: string;
  script?: string;
  /** `run` runs a script in the page, if that is still open. */
  onMessage?: (text: string, run: (script: string) => void) => unknown;
}

interface Props extends Pick<PageProps, 'right'> {
  /** The title, unless the params of the route contain one. */
  title?: string;
  /** The address, or a function that loads it. */
  url: string | undefined | (() => Promise<string>);
  /** Called instead of going back. */
  onBack?: () => void;
  onClose?: () => void;
  trusted?: Trusted;
}

interface Content {
  url?: string;
  trusted?: Trusted;
  /** Keeps no cookies and no cache after it is closed, and allows pictures over plain HTTP. */
  isPrivate?: boolean;
  geolocationEnabled?: boolean;
  /** Phones only: called if the page doesn't open. */
  onFailure?: () => void;
}

const privateOptions = {
  incognito: true,
  cacheEnabled: false,
  cacheMode: 'LOAD_NO_CACHE',
  mixedContentMode: 'always',
} as const;

/** A web page without a header. */
export function WebContent({ url, trusted, isPrivate, geolocationEnabled, onFailure }: Content) {
  const page = useRef<ShownPage>(null);
  const [loading, setLoading] = useState<'now' | 'for long' | 'no'>('now');
  useEffect(() => {
    if (loading !== 'now') return;
    const timer = setTimeout(() => setLoading('for long'), 20_000);
    return () => clearTimeout(timer);
  }, [loading]);
  if (!url || !isWebAddress(url)) return <Retry message="无法打开该网页" />;
  return (
    <View style={s.uf1}>
      <BareWebView
        ref={page}
        scalesPageToFit
        allowsInlineMediaPlayback
        geolocationEnabled={geolocationEnabled}
        {...(isPrivate && privateOptions)}
        source={{ uri: url }}
        onLoadEnd={() => setLoading('no')}
        renderError={() => (
          <View style={[s.upa, s.w100, s.h100, s.bgColor('#fff')]}>
            <Retry message="网页打不开" load={() => page.current?.reload()} />
          </View>
        )}
        onError={onFailure}
        onHttpError={onFailure}
        injectedJavaScriptBeforeContentLoaded={
          trusted?.before && onlyAtOrigin(trusted.origin, trusted.before)
        }
        injectedJavaScript={trusted?.script && onlyAtOrigin(trusted.origin, trusted.script)}
        onMessage={
          trusted?.onMessage &&
          (async ({ nativeEvent }) => {
            if (originOf(nativeEvent.url) !== originOf(trusted.origin)) return;
            await trusted.onMessage?.(nativeEvent.data, script =>
              page.current?.injectJavaScript(onlyAtOrigin(trusted.origin, script)),
            );
          })
        }
      />
      {loading === 'now' && (
        <View pointerEvents="none" style={[s.upa, s.w100, s.h100]}>
          <Spinner />
        </View>
      )}
      {/* Most browsers don't report a page that fails to load. The part that has loaded stays visible. */}
      {loading === 'for long' && (
        <Pill
          plain
          label="网页未完全打开，重新加载"
          onPress={() => {
            setLoading('now');
            page.current?.reload();
          }}
          style={[s.upa, s.bottom(24), s.uSelfCenter, s.bgColor('#fff')]}
        />
      )}
    </View>
  );
}

/** A web page inside the app. */
export const WebPage = ({ title = '', url, right, onBack, onClose, trusted }: Props) => (
  <Page title={title} right={right} onBack={onBack} onClose={onClose}>
    {typeof url === 'function' ? (
      <Detail getData={url} render={address => <WebContent url={address} trusted={trusted} />} />
    ) : (
      <WebContent url={url} trusted={trusted} />
    )}
  </Page>
);
