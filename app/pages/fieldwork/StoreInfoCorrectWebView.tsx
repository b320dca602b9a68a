import type { Store } from '../../api/records/stores';
import { sessionPage, useParams, WebPage } from '../../ComponentLibrary';

export interface Params {
  data: Store;
}

/** The terminal system's page for correcting a store's data. */
export default function StoreInfoCorrectWebView() {
  const { data: store } = useParams<Params>();
  const query = { isApp: 'true', storeCode: store?.shopKdvCode ?? '' };
  return <WebPage title="门店信息纠错" url={() => sessionPage('correctionError', query)} />;
}
