import { useParams, WebPage } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

/** The portal's page that explains a permission. */
export default function PrivacySettingsWebview() {
  const { url = '' } = useParams<'PrivacySettingsWebview'>();
  return <WebPage url={`${HostConfig.portalSite}/#/${url}`} />;
}
