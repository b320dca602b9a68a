import type { DeliveryMethod } from '../../../business/order/deliveryMethods';
import { newSale, type RetailSale, type SaleLine } from './sale';
import { type SaleForm, salePayload } from './salePayload';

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
const firstItem = (form: SaleForm, changes: Partial<RetailSale> = {}) =>
  salePayload({ ...sale, ...changes }, form).salesOrderItem[0];

test('salePayload: contains only the fields that the operation of each form expects', () => {
  const entry = salePayload(sale, 'entry');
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
  expect(salePayload(sale, 'tamsel')).toMatchObject({ documentNum: 'S1', sXFlag: true });
  expect(salePayload(sale, 'peldrin')).toMatchObject({ documentNum: 'S1', recycleWay: '' });
  expect(salePayload(sale, 'o2o')).not.toHaveProperty('recycleWay');
  const saleToWarehouse = { ...sale, method: { ...sale.method, endUser: false } as DeliveryMethod };
  expect(salePayload(saleToWarehouse, 'entry')).toMatchObject({ isCountrySubsidy: '' });
});

test("salePayload: `amount` is the unit price in the entry form, and the line's total in other forms", () => {
  expect(firstItem('entry')).toMatchObject({ bprice: '100.50', amount: '100.50', borderedQty: 2 });
  const ordered = {
    productCode: 7,
    model: 'BCD-258',
    quantity: 2,
    couponName: 'C',
    couponAmount: 20,
  };
  expect(firstItem('tamsel', { lines: [{ ...line, ordered }] })).toMatchObject({
    bprice: '100.50',
    amount: '161.00',
    couponName: 'C',
    zoneB2cService: 0,
  });
  expect(firstItem('o2o')).toEqual({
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
] as const)('salePayload: contains coupons of type %s', (key, couponCode, expected) => {
  const lines = [{ ...line, codes: [couponCode] }];
  expect(firstItem('entry', { lines, couponType: { key, name: '' } })).toMatchObject(expected);
});
