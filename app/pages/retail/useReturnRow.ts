import type { StockRow } from '../../api/records/stock';
import { type StockQuery, useLeave, useParams } from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';
import { Toast } from '../../core/kit';

interface Params extends Pick<StockQuery, 'pageType' | 'productCode'> {
  custname: (row: StockRow, price?: number) => void;
}

/**
 * Returns a function that passes the picked row to the page that opened the picker, and closes the
 * picker. If that page needs a certain product, rows of other products are refused.
 */
export function useReturnRow() {
  const { custname: onPick, pageType, productCode } = useParams<Params>();
  const leave = useLeave();
  return (row: StockRow, price?: number) => {
    if (pageType === 'NewTheorderdetails' && !isSameKey(row.productCode, productCode))
      Toast.info('不是同一产品，请重新选择');
    else onPick?.(row, price);
    leave();
  };
}
