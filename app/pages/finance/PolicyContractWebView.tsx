import { useParams, WebPage } from '../../ComponentLibrary';

/** A contract of the maker's policies. */
export default function PolicyContractWebView() {
  const { uri } = useParams<'PolicyContractWebView'>();
  return <WebPage title="政策合同" url={uri} />;
}
