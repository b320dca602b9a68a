import type { SalesOrder } from '../../api/records/sales';

type Sale = Pick<SalesOrder, 'documentType' | 'purchaseNum'>;

/** What kind of sale it is. Where the dealer entered it for a distributor, that has no number for it. */
export const saleKind = ({ documentType, purchaseNum }: Sale, ordered = '分销商采购') =>
  documentType === 'normal' ? (purchaseNum === '' ? '渠道' : ordered) : '零售';
