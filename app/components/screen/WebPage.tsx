import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Detail } from '../../core/frames/Detail';
import { Retry, Spinner } from '../../core/frames/loadStates';
import { BareWebView, type ShownPage } from '../../platform/WebView';
import { isWebAddress, onlyAtOrigin, originOf } from './origins';
import { Page } from './Page';
import { Pill } from './Pill';

interface Trusted {
  /** Scripts and messages are exchanged with this site alone: "https://portal.example". */
  origin: string;
  /** Run in its pages: one before anything of theirs, one once they are loaded. */
  before?: string;
  script?: string;
  /** `run` runs a script in the page, if that is still open. */
  onMessage?: (text: string, run: (script: string) => void) => unknown;
}

interface Props {
  /** The header's text, where the route's params have none. */
  title?: string;
  /** The page's address, or how to ask for it. */
  url: string | undefined | (() => Promise<string>);
  /** In place of going back. */
  onBack?: () => void;
  onClose?: () => void;
  trusted?: Trusted;
}

interface Content {
  url?: string;
  trusted?: Trusted;
  /** No cookies or cache are kept once it is closed; its pictures may come over plain HTTP. */
  isPrivate?: boolean;
  /** It may ask where its visitor is. */
  geolocationEnabled?: boolean;
}

const unkept = {
  incognito: true,
  cacheEnabled: false,
  cacheMode: 'LOAD_NO_CACHE',
  mixedContentMode: 'always',
} as const;

/** The page alone, for screens with a header of their own. */
export function WebContent({ url, trusted, isPrivate, geolocationEnabled }: Content) {
  const page = useRef<ShownPage>(null);
  const [loading, setLoading] = useState<'now' | 'for long' | 'no'>('now');
  useEffect(() => {
    if (loading !== 'now') return;
    const late = setTimeout(() => setLoading('for long'), 20_000);
    return () => clearTimeout(late);
  }, [loading]);
  if (!url || !isWebAddress(url)) return <Retry message="无法打开该网页" />;
  return (
    <View style={s.uf1}>
      <BareWebView
        ref={page}
        scalesPageToFit
        allowsInlineMediaPlayback
        geolocationEnabled={geolocationEnabled}
        {...(isPrivate && unkept)}
        source={{ uri: url }}
        onLoadEnd={() => setLoading('no')}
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
      {/* Most browsers don't tell of a page that can't be had; what there is of it stays in sight. */}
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

/** A page of the web inside the app. */
export const WebPage = ({ title = '', url, onBack, onClose, trusted }: Props) => (
  <Page title={title} onBack={onBack} onClose={onClose}>
    {typeof url === 'function' ? (
      <Detail getData={url} render={address => <WebContent url={address} trusted={trusted} />} />
    ) : (
      <WebContent url={url} trusted={trusted} />
    )}
  </Page>
);
