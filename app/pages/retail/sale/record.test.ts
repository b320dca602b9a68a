import type { DeliveryMethod } from '../../../business/order/deliveryMethods';
import { recordOf, type SaleForm } from './record';
import { newSale, type RetailSale, type SaleLine } from './sale';

const code = { couponName: '待核销1码', certificateId: 'D1' };
const line: SaleLine = {
  stock: {
    productCode: 7,
    model: 'BCD-258',
    invStatusId: '10',
    invStatusType: '0',
    material: 'M7',
    wmrWarehouse: 'A',
    wmrWarehouseType: '20',
    orgCode: '1101',
  },
  quantity: 2,
  price: '100.5',
  codes: [],
};
const sale: RetailSale = {
  ...newSale,
  pledged: false,
  agreed: true,
  contact: '林晓',
  phone: '13900001111',
  subsidy: '1',
  documentNum: 'S1',
  day: '2024-05-01',
  lines: [line],
  method: {
    id: 4,
    code: '04',
    haveDeliveryFee: 1,
    endUser: true,
    display: true,
  } as unknown as DeliveryMethod,
};
const itemOf = (form: SaleForm, changes: Partial<RetailSale> = {}) =>
  recordOf({ ...sale, ...changes }, form).salesOrderItem[0];

test('each form says what its operation expects, and no more', () => {
  const entry = recordOf(sale, 'entry');
  expect(entry).toMatchObject({
    id: '',
    edt: '2024-05-01 23:59:59',
    isCountrySubsidy: '1',
    haveDeliveryFee: 1,
    isOldNew: '0',
    sXFlag: true,
    payAmount: '201.00',
    totalAmount: '201.00',
    couponType: '',
  });
  expect(entry).not.toHaveProperty('documentNum');
  expect(recordOf(sale, 'tamsel')).toMatchObject({ documentNum: 'S1', sXFlag: true });
  expect(recordOf(sale, 'peldrin')).toMatchObject({ documentNum: 'S1', recycleWay: '' });
  expect(recordOf(sale, 'o2o')).not.toHaveProperty('recycleWay');
  const stored = { ...sale, method: { ...sale.method, endUser: false } as DeliveryMethod };
  expect(recordOf(stored, 'entry')).toMatchObject({ isCountrySubsidy: '' });
});

test('the amount of a line is the price of one where a dealer enters it, else what it comes to', () => {
  expect(itemOf('entry')).toMatchObject({ bprice: '100.50', amount: '100.50', borderedQty: 2 });
  const ordered = {
    productCode: 7,
    model: 'BCD-258',
    quantity: 2,
    couponName: 'C',
    couponAmount: 20,
  };
  expect(itemOf('tamsel', { lines: [{ ...line, ordered }] })).toMatchObject({
    bprice: '100.50',
    amount: '161.00',
    couponName: 'C',
    zoneB2cService: 0,
  });
  expect(itemOf('o2o')).toEqual({
    productCode: 7,
    model: 'BCD-258',
    materialCode: 'M7',
    invStatus: '10',
    invStatusType: '0',
    orgCode: '1101',
    wmrWarehouse: 'A',
    ownerNumber: '',
    priceGroupNumber: undefined,
    borderedQty: 2,
    bprice: '100.5',
    amount: '201.00',
  });
});

test.each([
  [
    '1',
    { ...code, finalPrice: 80 },
    { bprice: '80.00', couponList: [{ source: 'TEACHER', certificateId: '待核销1码' }] },
  ],
  ['2', code, { bprice: '100.50', couponList: [{ source: '抖音', certificateId: 'D1' }] }],
  [
    '3',
    { couponName: 'X9', couponId: '补贴', promotionId: 73, couponTitle: '300.00' },
    { couponList: [], couponId: 73, couponName: '补贴', couponAmount: '300.00' },
  ],
  ['4', code, { couponList: [{ source: 'MEITUAN', certificateId: '待核销1码' }] }],
] as const)('a coupon of kind %s', (key, given, sent) => {
  const lines = [{ ...line, codes: [given] }];
  expect(itemOf('entry', { lines, coupons: { key, name: '' } })).toMatchObject(sent);
});
