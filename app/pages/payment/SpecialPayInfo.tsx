import { useParams, WebPage } from '../../ComponentLibrary';

/** The page on which the construction of a specialty store is paid online. */
export default function SpecialPayInfo() {
  const { url } = useParams<'SpecialPayInfo'>();
  return <WebPage title="在线支付" url={url} />;
}
