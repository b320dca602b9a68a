import { useParams, WebPage } from '../../ComponentLibrary';

/** Where a contract is signed, or looked at. */
export default function Contractissigned() {
  const { uri } = useParams<'Contractissigned'>();
  return <WebPage title="合同签署" url={uri} />;
}
