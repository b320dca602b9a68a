import { dms, optionsOf } from '../../api';
import { mergeRequests } from '../../api/mergeRequests';

/** What documents that move stock can be filtered by. One answer holds all lists. */
export const documentLists =
  (list: 'warehousesOut' | 'warehousesIn' | 'stockTransStatus') => async () => {
    const answer = await mergeRequests('stock documents', () =>
      dms('getWmrStockTransBaseInfo', { _loading: true }, { as: 'dealer' }),
    );
    return optionsOf(answer, { from: `data.${list}`, key: 'cId' });
  };
