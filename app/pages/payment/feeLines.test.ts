import { addCounts, ordersIn } from './feeLines';

const line = { productId: 30001, name: '55LY1' };

test("addCounts: reads the same numbers from the maker's fields and from the gateway's", () => {
  const maker = addCounts([{ ...line, makerId: '7' }, line], 'maker', [
    { itemId: 7, rejectquantity: 1, signQty: '3', qty: 4, orderedQty: 6, backnowledgePrice: 9 },
  ]);
  expect(maker.lines.map(({ count }) => count)).toMatchObject([
    { rejected: 1, signed: 3, cancelled: 0, ordered: 4, price: undefined },
    // Nobody has counted this line.
    undefined,
  ]);
  const order = { documentNum: 'XSDD1', documentId: 5, documentType: 'retail' };
  const gateway = addCounts(
    [
      { ...line, gatewayId: 7 },
      { ...line, gatewayId: '8' },
    ],
    'gateway',
    [
      { dmsIdS: 7, rejectQty: 1, orderedQty: 5, backnowledgePrice: 9, ...order },
      { dmsIds: 8, ...order },
    ],
  );
  expect(gateway.lines.map(({ count }) => count)).toMatchObject([
    { rejected: 1, ordered: 5, price: 9 },
    { rejected: 0 },
  ]);
  expect(gateway.orders).toEqual([{ num: 'XSDD1', id: 5, type: 'retail' }]);
});

test('ordersIn: assigns the ids to the numbers', () => {
  expect(ordersIn('BHO1,QDCG2', 11)).toEqual([
    { num: 'BHO1', id: '11' },
    { num: 'QDCG2', id: undefined },
  ]);
});
