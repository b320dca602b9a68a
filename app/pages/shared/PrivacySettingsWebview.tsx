import { EmptyData, Page, useParams } from '../../components';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { settings } from '../../core/settings';
import { WebView } from '../../platform/WebView';

/** The portal's explanation of one permission. */
export default function PrivacySettingsWebview() {
  const { url = '' } = useParams<{ title: string; url: string }>();
  const address = settings.portalSite && `${settings.portalSite}/#/${url}`;
  return (
    <Page title="">
      {address ? (
        <WebView source={{ uri: address }} style={s.uf1} />
      ) : (
        <EmptyData type="暂无数据" style={[s.w100, s.h100]} />
      )}
    </Page>
  );
}
