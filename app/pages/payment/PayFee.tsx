import { useParams, WebPage } from '../../ComponentLibrary';

/** Where the fees of deliveries are paid online. */
export default function PayFee() {
  const { url } = useParams<{ url: string }>();
  return <WebPage title="在线支付" url={url} />;
}
