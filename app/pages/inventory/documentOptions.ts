import { dms, optionsOf } from '../../api';
import { mergeRequests } from '../../api/mergeRequests';

/** Loads options to filter stock documents by. All lists share one request. */
export const loadDocumentOptions =
  (list: 'warehousesOut' | 'warehousesIn' | 'stockTransStatus') => async () => {
    const answer = await mergeRequests('stock documents', () =>
      dms('getWmrStockTransBaseInfo', { _loading: true }, { as: 'dealer' }),
    );
    return optionsOf(answer, { from: `data.${list}`, key: 'cId' });
  };
