import { badgesOf } from '../../components/screen/badges';

const rules = [
  '1、当天截单时间内，同批量订单达到起运量（电视3台，白电或全品类2方），则免配送费！',
  '2、当天截单时间内，同批量订单若包含至少1件单价超万元产品或激光，则免配送费！',
  '3、若不满足以上条件，将按照统仓统配合同不足起运量收费标准向您收取物流费用！',
  '⭐以上政策仅限开通统仓统配区域商家！！！',
].join('\n');

/** The rules for free delivery; undefined if none of these goods can be delivered free of charge. */
export const freeFreight = (goods: ({ productLabel?: string } | undefined)[]) =>
  goods.some(product => badgesOf(product?.productLabel, ['免运费']).length) ? rules : undefined;
