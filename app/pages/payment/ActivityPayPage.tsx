import { useParams, WebPage } from '../../ComponentLibrary';

/** The page on which the deposit for an activity is paid. */
export default function ActivityPayPage() {
  const { uri } = useParams<'ActivityPayPage'>();
  return <WebPage title="定金支付" url={uri} />;
}
