import { terminal } from '../../api';
import { useParams, WebPage } from '../../ComponentLibrary';

/** What a policy says. */
export default function PolicyRebateWebview() {
  const { contractNo } = useParams<'PolicyRebateWebview'>();
  const address = async () => {
    const { data } = await terminal('getContractInfoByContractNo', { contractNo });
    return data;
  };
  return <WebPage title="政策返利" url={address} />;
}
