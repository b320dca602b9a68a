import { ShownError } from '../../core/ShownError';
import { makerLists, placedIn } from './maker';
import { beginOrder, type Order } from './order';

test.each([
  [{ b2bOrderCode: 'BHO1' }, { orderCode: 'BHO1' }],
  [
    { b2bOrderCode: 'BHO1', serviceFeeCode: 'F1' },
    { orderCode: 'BHO1', feeCode: 'F1' },
  ],
  [{ b2bOrderCode: 'BHO1', weCharUrl: 'https://pay' }, { payPage: 'https://pay' }],
  // The order exists: it is handed over once its message has been read.
  [{ b2bOrderCode: 'BHO1', frontMsg: { msgDesc: '请尽快付款' } }, { message: '请尽快付款' }],
])('%j is an order', (answer, placed) => {
  expect(placedIn(answer)).toMatchObject(placed);
});

test.each([
  [{ error: '库存不足', msg: '失败' }, '库存不足'],
  [{ msg: '失败', b2berror: '其他' }, '失败'],
  [{ code: 500, msg: '库存不足' }, '库存不足'],
  [{ b2berror: '其他' }, '其他'],
  // Told in a dialog of its own.
  [{ frontMsg: { msgDesc: '请先签收对账单' }, error: '失败' }, ''],
])('%j is none', (answer, message) => {
  expect(() => placedIn(answer)).toThrow(message);
});

test.each([{}, { code: 0, msg: '操作成功' }])(
  '%j tells neither an order nor a refusal: the order may exist',
  answer => {
    expect(() => placedIn(answer)).toThrow('系统异常');
    expect(() => placedIn(answer)).not.toThrow(ShownError);
  },
);

test('a warehouse in which nobody is named leaves that to the dealer', () => {
  const address = { id: 1, address: '1号库', contactPerson: '无', contactPersonTel: '13900000001' };
  const lists = makerLists({ customerAddressDTOs: [address] });
  expect(beginOrder<Order>({ lines: [], lists, methods: [] })).toMatchObject({
    contact: '',
    phone: '13900000001',
  });
});
