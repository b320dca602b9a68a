import { ShownError } from '../../core/ShownError';
import { makerLists, readPlacedOrder } from './maker';
import { createOrder, type Order } from './order';

test.each([
  [{ b2bOrderCode: 'BHO1' }, { orderCode: 'BHO1' }],
  [
    { b2bOrderCode: 'BHO1', serviceFeeCode: 'F1' },
    { orderCode: 'BHO1', feeCode: 'F1' },
  ],
  [{ b2bOrderCode: 'BHO1', weCharUrl: 'https://pay' }, { payPage: 'https://pay' }],
  [{ b2bOrderCode: 'BHO1', error: '返利未使用' }, { orderCode: 'BHO1' }],
  // The order exists; its message is shown before the result.
  [{ b2bOrderCode: 'BHO1', frontMsg: { msgDesc: '请尽快付款' } }, { message: '请尽快付款' }],
])('readPlacedOrder: %j is an accepted order', (answer, placed) => {
  expect(readPlacedOrder(answer)).toMatchObject(placed);
});

test.each([
  [{ error: '库存不足', msg: '失败' }, '库存不足'],
  [{ msg: '失败', b2berror: '其他' }, '失败'],
  [{ code: 500, msg: '库存不足' }, '库存不足'],
  [{ b2berror: '其他' }, '其他'],
  // The message is shown in a dialog, so the error has no text.
  [{ frontMsg: { msgDesc: '请先签收对账单' }, error: '失败' }, ''],
])('readPlacedOrder: %j is a refusal', (answer, message) => {
  expect(() => readPlacedOrder(answer)).toThrow(message);
});

test.each([{}, { code: 0, msg: '操作成功' }])(
  'readPlacedOrder: %j leaves the result unknown',
  answer => {
    expect(() => readPlacedOrder(answer)).toThrow('系统异常');
    expect(() => readPlacedOrder(answer)).not.toThrow(ShownError);
  },
);

test('makerLists: omit the contact "无"', () => {
  const address = { id: 1, address: '1号库', contactPerson: '无', contactPersonTel: '13900000001' };
  const lists = makerLists({ customerAddressDTOs: [address] });
  expect(createOrder<Order>({ lines: [], lists, methods: [] })).toMatchObject({
    contact: '',
    phone: '13900000001',
  });
});
