import { useParams, WebPage } from '../../ComponentLibrary';

/** A store's dashboard, or a report. */
export default function StoreDetailWebView() {
  const { url } = useParams<'StoreDetailWebView'>();
  return <WebPage title="门店详情" url={url} />;
}
