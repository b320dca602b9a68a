import { choice } from '../../components/screen/list/criteria';

/** Filters for all lists of orders to the maker. */
export const orderType = choice('订单类型', 'orderTypeCode', {
  common: '应急订单',
  routine: '常规订单',
  project: '工程订单',
  level: '特惠订单',
  combined: '套购订单',
  sample: '样机订单',
  activity: '活动订单',
});

/** Status of the documents that the maker has created for an order. */
export const erpState = choice('审核单状态', 'sapOrderStatus', {
  AUDITED: '已审核',
  OUTBOUND: '已出库',
  SIGNED: '已商收',
  BILLED: '已开票',
  CANCEL: '已取消',
});
