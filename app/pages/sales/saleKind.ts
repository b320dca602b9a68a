import type { SalesOrder } from '../../api/records/sales';

type Sale = Pick<SalesOrder, 'documentType' | 'purchaseNum'>;

/** The kind of a sale. `purchaseNum` is empty if the dealer entered the order for a distributor. */
export const saleKind = ({ documentType, purchaseNum }: Sale, purchaseName = '分销商采购') =>
  documentType === 'normal' ? (purchaseNum === '' ? '渠道' : purchaseName) : '零售';
