import { useParams, WebPage } from '../../ComponentLibrary';

/** Web page on which a contract is signed or viewed. */
export default function Contractissigned() {
  const { uri } = useParams<'Contractissigned'>();
  return <WebPage title="合同签署" url={uri} />;
}
