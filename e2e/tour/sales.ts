/*
 * Lists the sales order pages for the tour, and finds the orders that they open. A sale without a
 * `customerId` counts as one to an end user, so `lastSale(true)` picks the first such order of
 * seller 502. An empty list of orders gives an undefined id, not an error.
 */
import { ordersToApprove, ordersToShip } from '../../server/standin/world/sales';
import type { Line, World } from '../visitEveryPage';

/** The agent's last sale to an end user or to a distributor. */
const lastSale = (toUser: boolean) => (world: World) => ({
  id: world.orders.find(({ sellerId, customerId }) => sellerId === 502 && !customerId === toUser)
    ?.id,
});

export default [
  ['Salesorder'],
  ['Salesorder', { taskName: '开门红', start: '2024-05-01', end: '2024-05-31' }, 'agent'],
  ['ElectronicReceipt', { url: 'http://localhost/' }],
  ['RetailOrderDetails', lastSale(true), 'agent'],
  ['FxOrderDetails', lastSale(false), 'agent'],
  ['Orderdetails', lastSale(true), 'agent'],
  ['Orderreview', {}, 'agent'],
  ['NewTheorderdetails', world => ({ id: ordersToApprove(world, 502)[0]?.id }), 'agent'],
  ['ChannelOrderDetails', lastSale(false), 'agent'],
  ['SalesDelivery'],
  ['SalesOrderOutbound', world => ({ obj: { id: ordersToShip(world, 502)[0]?.id } }), 'agent'],
] satisfies Line[];
