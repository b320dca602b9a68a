import { useParams, WebPage } from '../../ComponentLibrary';

/** The page on which delivery fees are paid online. */
export default function PayFee() {
  const { url } = useParams<'PayFee'>();
  return <WebPage title="在线支付" url={url} />;
}
