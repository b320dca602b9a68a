import { dms, optionsOf } from '../../api';
import { together } from '../../api/together';

/** What documents that move stock can be filtered by. One answer holds all lists. */
export const documentLists =
  (list: 'warehousesOut' | 'warehousesIn' | 'stockTransStatus') => async () => {
    const answer = await together('stock documents', () =>
      dms('getWmrStockTransBaseInfo', { _loading: true }, { as: 'dealer' }),
    );
    return optionsOf(answer, { from: `data.${list}`, key: 'cId' });
  };
