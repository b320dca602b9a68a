import { isOne } from '../../core/CommonUtils';
import type { StockQuery } from './stock';

/** The terms of a stock picker's request. The gateway needs all of them, even if they are empty. */
export const stockTerms = (query: StockQuery, model: string) => ({
  code: query.productCode ?? '',
  model,
  zzprdmodel: query.zzprdmodel ?? '',
  isFuzzy: !isOne(query.isFuzzy),
  colour: '',
  warehouseId: query.warehouseId ?? '',
  invStatusId: query.invStatusId ?? '',
  isLock: '',
  dealerMaterialGroupFlag: '',
  materialGroupCode: query.wlzCode ?? '',
  materialGroupName: '',
  wmrWarehouseType: query.wmrWarehouseType ?? '',
  invStatusType: query.invStatusType ?? '',
  invType: '',
  bigQtyMin: 0,
  orgId: query.orgId ?? '',
  wmrInvStatus: '110',
});
