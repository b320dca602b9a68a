import { relatedOrderPage } from './links';

test.each([
  [{ num: 'BHO1', id: '11' }, 'NewOrderDetail'],
  [{ num: 'PS1', id: 1 }, 'NewChannelPurchaseDetail'],
  [{ num: 'S1', id: 1, type: 'retail' }, 'RetailOrderDetails'],
  [{ num: 'S1', id: 1, type: 'normal' }, 'FxOrderDetails'],
  [{ num: 'S1', id: 1 }, undefined],
  [{ num: '7', id: 1 }, undefined],
  [{ num: 'QDCG2' }, undefined],
])('relatedOrderPage: the page of %j is %s', (order, route) => {
  expect(relatedOrderPage(order)?.route).toBe(route);
});
