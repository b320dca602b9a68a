import { methodsOf } from '../../../components/order/delivery';
import { begin } from '../../../components/order/order';
import { Refused } from '../../../core/Refused';
import type { MakerLine, MakerOrder } from './order';
import { fieldsOf, outcome } from './send';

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
  expect(outcome(answer)).toMatchObject(placed);
});

test.each([
  [{ error: '库存不足', msg: '失败' }, '库存不足'],
  [{ msg: '失败', b2berror: '其他' }, '失败'],
  [{ b2berror: '其他' }, '其他'],
  // Told in a dialog of its own.
  [{ frontMsg: { msgDesc: '请先签收对账单' }, error: '失败' }, ''],
])('%j is none', (answer, message) => {
  expect(() => outcome(answer)).toThrow(message);
});

test('an answer that tells neither an order nor a reason is no refusal: the order may exist', () => {
  expect(() => outcome({})).toThrow('系统异常');
  expect(() => outcome({})).not.toThrow(Refused);
});

const line = { id: 5, productId: 11, name: 'XQG', price: 100, quantity: 3 } as MakerLine;
const order = {
  ...begin<MakerOrder>({
    lines: [line, { ...line, id: 6, productId: 12, quantity: 2, retailPrice: '9.5' }],
    lists: { week: [{ key: '2024-05-06', name: '2024年第19周' }] },
    methods: methodsOf([{ id: 502002, code: '02', check: 1 }]),
  } as never),
  purchaseType: 2,
  early: false,
  useRebate: true,
  mended: { key: '370211001000', name: '长江路街道' },
} as MakerOrder;

test('what is sent to the maker follows from what the form shows', () => {
  expect(fieldsOf(order)).toMatchObject({
    ...{ endDate: '2024-05-06', maxEndDate: '2024-05-06', weekName: '2024年第19周' },
    ...{ orderRebate: 'Y', isAllowAdvancdeliver: 0, trans: 502002, validTown: '370211001000' },
    ...{ labelList: '', sourceId: '', gender: '', salesShopInfoId: '', isCountrySubsidy: '' },
    orderCartList: '[{"cartId":5},{"cartId":6,"retailPrice":"9.5"}]',
  });
  expect(fieldsOf({ ...order, shared: true, purchaseType: 1 })).toMatchObject({
    validTown: '',
    isAllowAdvancdeliver: '',
  });
});
