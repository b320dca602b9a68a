import { useParams, WebPage } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

/** Pages of the portal about the personal data that the app collects, or shares with others. */
export default function InformationList() {
  const { type } = useParams<'AgreeMent'>();
  const list = Number(type) === 1 ? 'personalInfo' : 'thirdPartyInfo';
  return <WebPage title="个人信息清单" url={`${HostConfig.portalSite}/#/${list}`} />;
}
