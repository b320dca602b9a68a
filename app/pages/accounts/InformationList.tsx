import { useParams, WebPage } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

/** What the app knows of its users, or whom it tells: two pages of the portal's site. */
export default function InformationList() {
  const { type } = useParams<'AgreeMent'>();
  const list = Number(type) === 1 ? 'personalInfo' : 'thirdPartyInfo';
  return <WebPage title="个人信息清单" url={`${HostConfig.portalSite}/#/${list}`} />;
}
