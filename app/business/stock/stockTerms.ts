import { isOne } from '../../core/CommonUtils';
import type { StockQuestion } from './stock';

/** What a picker's list begins with; the gateway wants each term, also where it narrows nothing. */
export const stockTerms = (question: StockQuestion, model: string) => ({
  code: question.productCode ?? '',
  model,
  zzprdmodel: question.zzprdmodel ?? '',
  isFuzzy: !isOne(question.isFuzzy),
  colour: '',
  warehouseId: question.warehouseId ?? '',
  invStatusId: question.invStatusId ?? '',
  isLock: '',
  dealerMaterialGroupFlag: '',
  materialGroupCode: question.wlzCode ?? '',
  materialGroupName: '',
  wmrWarehouseType: question.wmrWarehouseType ?? '',
  invStatusType: question.invStatusType ?? '',
  invType: '',
  bigQtyMin: 0,
  orgId: question.orgId ?? '',
  wmrInvStatus: '110',
});
