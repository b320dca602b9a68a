import { WebPage } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

/** The agreement for dealers whose goods are delivered by the maker. */
export default function LogisticsAgreement() {
  return <WebPage title="物流服务协议" url={`${HostConfig.portalSite}/#/logisticsAgreement`} />;
}
