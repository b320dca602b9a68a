import { View } from 'react-native';
import {
  Link,
  openExternalPage,
  AtomicStyles as s,
  useParams,
  WebPage,
} from '../../ComponentLibrary';
import { isWeb } from '../../core/PlatformFlags';

export interface Params {
  url: string;
  /** Truthy: offers "关闭", which calls `handleCloseGoBack`. */
  showClosecharts?: unknown;
  handleCloseGoBack?: () => void;
  goBack?: () => void;
}

/** Any web page: payments, vouchers, external shops, attachments. */
export default function PublicWebview() {
  const { url = '', showClosecharts, handleCloseGoBack, goBack } = useParams<Params>();
  return (
    <WebPage
      url={url}
      // Many sites can't be framed. Browsers then show nothing, and don't report it.
      right={
        isWeb && (
          <View style={[s.ujc, s.pr(12)]}>
            <Link label="新窗口打开" onPress={() => openExternalPage(url, () => {})} />
          </View>
        )
      }
      onBack={goBack}
      onClose={showClosecharts ? () => handleCloseGoBack?.() : undefined}
    />
  );
}
