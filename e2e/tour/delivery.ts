/*
 * Lists the delivery pages for the tour. latestOrder takes the first match in world.orders, so it
 * gives the newest order only while that list runs from new to old.
 */
import type { Line, World } from '../visitEveryPage';

/** The newest order that matches. */
const latestOrder = (matches: (order: World['orders'][0]) => unknown) => (world: World) => ({
  id: world.orders.find(matches)?.id,
});

export default [
  ['ShippingProgress', latestOrder(({ type }) => type === 'project')],
  ['NoLine', latestOrder(({ customerId, sellerId }) => customerId === 501 && !sellerId)],
  ['Channel', latestOrder(({ customerId, done }) => customerId === 503 && done.shipped), 'fx'],
  ['Retail', latestOrder(({ sellerId, done }) => sellerId === 502 && done.shipped), 'agent'],
  ['SeekAdviceFrom', { orderCode: 'BHO1' }],
  ['LogisticsEvaluation', { orderCode: 'XSDD1' }],
] satisfies Line[];
