/*
 * Lists the pages for purchase orders, audits and online shop orders. Most order details come from
 * latestOrder, which takes the first match and so relies on world.orders running from new to old.
 * The channel purchase pages are opened as 'fx', and their detail page shows an order of customer
 * 503.
 */
import type { Line, World } from '../visitEveryPage';

/** The demo dealer's newest order from the maker, of any type by default. */
const latestOrder = (type?: string) => (world: World) => {
  // Orders with a sellerId come from another dealer and are left out. Without a type the last
  // condition holds for any order.
  const order = world.orders.find(
    item => item.customerId === 501 && !item.sellerId && (!type || item.type === type),
  );
  // Both id and code are passed, so the same params suit pages that read either.
  return { id: order?.id, orderCode: order?.code };
};

/** An online shop's order that a service provider delivers. */
const onlineOrderParams = (world: World) => {
  // The order must have a service company, while the status passed along is fixed and not read
  // from the order.
  const onlineOrder = world.onlineOrders.find(({ delivery }) => delivery.serviceCompanyCode);
  return { orderCode: onlineOrder?.orderCode, orderStatus: '已发货' };
};

export default [
  ['OrderList'],
  ['NewOrderDetail', latestOrder()],
  ['EOrderDetail', latestOrder('project')],
  ['POrderDetail', latestOrder('sample')],
  ['Ordercancel', latestOrder()],
  ['OrderDetail', latestOrder('combined')],
  ['FxDirectOrderList', {}, 'fx'],
  ['RoutineOrderList'],
  ['OrderEvaluationList'],
  ['AuditOrderList', {}, 'agent'],
  ['AuditOrderDetail', latestOrder()],
  ['ChannelPurchaseOrder', {}, 'fx'],
  [
    'NewChannelPurchaseDetail',
    world => ({ id: world.orders.find(({ customerId }) => customerId === 503)?.id }),
    'fx',
  ],
  [
    'PurchaseShopDetail',
    world => {
      // This page expects the order code under another name, so it is renamed here.
      const { id, orderCode: b2bOrderNumber } = latestOrder()(world);
      return { id, b2bOrderNumber };
    },
  ],
  ['SelectCustomer', {}, 'agent'],
  ['OnlineRetailersOrderDetail', onlineOrderParams],
  ['OnlineRetailersOrderInvoice', onlineOrderParams],
  ['OnlineRetailersOrderProgress', onlineOrderParams],
  ['OnlineRetailersOrderQuery'],
  ['OnlineRetailersWorkOrdersResult', { userName: '韩' }],
  ['VelmoraReturnOrderList'],
  ['VelmoraReturnOrderDetail', world => ({ id: world.onlineReturns[0]?.id, source: 'ZORQ' })],
] satisfies Line[];
