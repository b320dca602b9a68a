import type { StockRow } from '../../api/records/stock';
import { type StockQuery, useLeave, useParams } from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';
import { Toast } from '../../core/kit';

interface Params extends Pick<StockQuery, 'pageType' | 'productCode'> {
  custname: (row: StockRow, price?: number) => void;
}

/** Hands a row back to the page that asked for it; of another product than the one asked for, none. */
export function useTake() {
  const { custname, pageType, productCode } = useParams<Params>();
  const leave = useLeave();
  return (row: StockRow, price?: number) => {
    if (pageType === 'NewTheorderdetails' && !isSameKey(row.productCode, productCode))
      Toast.info('不是同一产品，请重新选择');
    else custname?.(row, price);
    leave();
  };
}
