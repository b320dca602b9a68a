import type { Line, World } from '../everyPage';

/** The newest order of this kind. */
const order = (fits: (one: World['orders'][0]) => unknown) => (world: World) => ({
  id: world.orders.find(fits)?.id,
});

export default [
  ['ShippingProgress', order(({ type }) => type === 'project')],
  ['NoLine', order(({ customerId, sellerId }) => customerId === 501 && !sellerId)],
  ['Channel', order(({ customerId, done }) => customerId === 503 && done.shipped), 'fx'],
  ['Retail', order(({ sellerId, done }) => sellerId === 502 && done.shipped), 'agent'],
  ['SeekAdviceFrom', { orderCode: 'BHO1' }],
  ['LogisticsEvaluation', { orderCode: 'XSDD1' }],
] satisfies Line[];
