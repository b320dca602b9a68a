import { useParams, WebPage } from '../../ComponentLibrary';

/** Where the fees of deliveries are paid online. */
export default function PayFee() {
  const { url } = useParams<'PayFee'>();
  return <WebPage title="在线支付" url={url} />;
}
