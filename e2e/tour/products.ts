import type { Line } from '../tour.journey';

export default [
  ['GoodsDetail', { productId: 30_004, orgId: 1103, orgCode: 'LY30' }],
  ['ProductMall'],
  ['Search'],
  ['SearchResult', { keyword: '电视' }],
] satisfies Line[];
