import { saleNum } from '../../server/standin/world/orders';
import type { Line, World } from '../everyPage';

/** What reached the dealer from outside its stores. */
const from =
  (source: string) =>
  ({ orders }: World) => {
    const order = orders.find(
      ({ dataSource, sellerId }) => dataSource === source && sellerId === 501,
    );
    return { id: order?.id, documentNum: order && saleNum(order) };
  };

export default [
  ['RetailordersNew2'],
  ['RetailordersNew2', { isCommunity: true, id: 8101, shopCode: '700101', taskId: 8201 }],
  ['RetailordersNewTamsel', from('user')],
  ['RetailordersNewPeldrin', from('job')],
  ['RetailordersNewO2O', from('O2O')],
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
