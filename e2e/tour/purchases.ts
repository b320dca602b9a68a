import type { Line, World } from '../everyPage';

/** The newest order of the first dealer from the maker, of this type if need be. */
const order = (type?: string) => (world: World) => {
  const found = world.orders.find(
    one => one.customerId === 501 && !one.sellerId && (!type || one.type === type),
  );
  return { id: found?.id, orderCode: found?.code };
};

/** An order at an online shop that a service provider brings. */
const online = (world: World) => {
  const found = world.onlineOrders.find(({ delivery }) => delivery.serviceCompanyCode);
  return { orderCode: found?.orderCode, orderStatus: '已发货' };
};

export default [
  ['OrderList'],
  ['NewOrderDetail', order()],
  ['EOrderDetail', order('project')],
  ['POrderDetail', order('sample')],
  ['Ordercancel', order()],
  ['OrderDetail', order('combined')],
  ['FxDirectOrderList', {}, 'fx'],
  ['RoutineOrderList'],
  ['OrderEvaluationList'],
  ['AuditOrderList', {}, 'agent'],
  ['AuditOrderDetail', order()],
  ['ChannelPurchaseOrder', {}, 'fx'],
  [
    'NewChannelPurchaseDetail',
    world => ({ id: world.orders.find(({ customerId }) => customerId === 503)?.id }),
    'fx',
  ],
  [
    'PurchaseShopDetail',
    world => {
      const { id, orderCode: b2bOrderNumber } = order()(world);
      return { id, b2bOrderNumber };
    },
  ],
  ['SelectCustomer', {}, 'agent'],
  ['OnlineRetailersOrderDetail', online],
  ['OnlineRetailersOrderInvoice', online],
  ['OnlineRetailersOrderProgress', online],
  ['OnlineRetailersOrderQuery'],
  ['OnlineRetailersWorkOrdersResult', { userName: '韩' }],
  ['VelmoraReturnOrderList'],
  ['VelmoraReturnOrderDetail', world => ({ id: world.onlineReturns[0]?.id, source: 'ZORQ' })],
] satisfies Line[];
