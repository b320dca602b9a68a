import { saleNum } from '../../server/standin/world/orders';
import type { Line, World } from '../visitEveryPage';

/** An order that came from outside the dealer's stores. */
const orderFrom =
  (source: string) =>
  ({ orders }: World) => {
    const order = orders.find(
      ({ dataSource, sellerId }) => dataSource === source && sellerId === 501,
    );
    // `saleNum` is called only if an order was found. Otherwise both params are undefined, and the
    // page opens without a record.
    return { id: order?.id, documentNum: order && saleNum(order) };
  };

export default [
  ['RetailordersNew2'],
  ['RetailordersNew2', { isCommunity: true, id: 8101, shopCode: '700101', taskId: 8201 }],
  ['RetailordersNewTamsel', orderFrom('user')],
  ['RetailordersNewPeldrin', orderFrom('job')],
  ['RetailordersNewO2O', orderFrom('O2O')],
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
