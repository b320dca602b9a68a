import type { Line } from '../tour.journey';

export default [
  ['CommodityNew', { defaultUrl: 'findMaterialInventoryList', isShowShipper: true, orgShow: true }],
] satisfies Line[];
