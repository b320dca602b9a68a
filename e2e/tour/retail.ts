import type { Line } from '../tour.journey';

export default [
  ['RetailordersNew2'],
  ['RetailordersNew2', { isCommunity: true, id: 8101, shopCode: '700101', taskId: 8201 }],
  ['DistributionOrderEntry', {}, 'agent'],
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
