import type { Line } from '../tour.journey';

export default [
  ['CommodityNew', { defaultUrl: 'findMaterialInventoryList', isShowShipper: true, orgShow: true }],
  ['Commodity', { type: 'BCD' }],
  ['CommodityNew2', { type: 'BCD' }],
  ['OldMachineOrderList'],
  [
    'OldMachineOrdersDetail',
    ({ oldMachines }) => ({
      id: oldMachines.find(({ customerId }) => customerId === 501)?.recycleOrder,
    }),
  ],
] satisfies Line[];
