import { terminal } from '../../api';
import { useParams, WebPage } from '../../ComponentLibrary';

/** The text of a policy. */
export default function PolicyRebateWebview() {
  const { contractNo } = useParams<'PolicyRebateWebview'>();
  const loadUrl = async () => {
    const { data } = await terminal('getContractInfoByContractNo', { contractNo });
    return data;
  };
  return <WebPage title="政策返利" url={loadUrl} />;
}
