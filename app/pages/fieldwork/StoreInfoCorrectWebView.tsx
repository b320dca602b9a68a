import type { Store } from '../../api/records/stores';
import { sessionPage, useParams, WebPage } from '../../ComponentLibrary';

export interface Params {
  data: Store;
}

/** What is wrong in a store's record is put right in the terminal system. */
export default function StoreInfoCorrectWebView() {
  const { data } = useParams<Params>();
  const query = { isApp: 'true', storeCode: data?.shopKdvCode ?? '' };
  return <WebPage title="门店信息纠错" url={() => sessionPage('correctionError', query)} />;
}
