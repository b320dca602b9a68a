import type { SalesOrder } from '../../api/records/orders';

/** What kind of sale it is. Where the dealer entered it for a distributor, that has no number for it. */
export const kindOf = (
  { documentType, purchaseNum }: Partial<SalesOrder>,
  ordered = '分销商采购',
) => (documentType === 'normal' ? (purchaseNum === '' ? '渠道' : ordered) : '零售');
