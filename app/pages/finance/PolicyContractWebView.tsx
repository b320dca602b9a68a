import { useParams, WebPage } from '../../ComponentLibrary';

export default function PolicyContractWebView() {
  const { uri } = useParams<'PolicyContractWebView'>();
  return <WebPage title="政策合同" url={uri} />;
}
