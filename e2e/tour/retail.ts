import type { Line } from '../tour.journey';

export default [
  ['CommodityNew', { defaultUrl: 'findMaterialInventoryList', isShowShipper: true, orgShow: true }],
  ['Commodity', { type: 'BCD' }],
  ['CommodityNew2', { type: 'BCD' }],
] satisfies Line[];
