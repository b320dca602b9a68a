import dayjs from 'dayjs';
import { arrivalRequest, readArrival } from './arrival';
import { coversOrder } from './balance';
import { earliestDay, feeOfLine, feeRequest } from './deliveryFee';
import { type DeliveryMethod, methodsOf, siteMethods } from './deliveryMethods';
import { newUser, usualLabels, usualSource } from './endUser';
import { consignmentsOf } from './loadDeliveryMethods';
import {
  changedOrder,
  createOrder,
  goodsTotals,
  type Order,
  type OrderLine,
  selectMethod,
} from './order';
import { checkRetailPrices, cleanPrice, retailPriceOf, withCents } from './retail';
import { addressTags, storeTags } from './tags';
import { clearKnownUser, fillKnownUser } from './useKnownUser';

const region = (name: string) => ({ key: name, name });
const laoshan = {
  province: region('山东省'),
  city: region('青岛市'),
  district: region('崂山区'),
  town: region('中韩街道'),
};
const line: OrderLine = { id: 1, productId: 11, name: 'BCD-330', price: 100, quantity: 2 };
const warehouse = (key: number, contactPerson: string) => ({
  key,
  name: `${key}号库`,
  contactPerson,
  contactPersonTel: `1390000000${key}`,
  consigneeAddressCounty: '崂山区',
});
const offered = ['01', '02', '04', '08', '07'].map(code => ({
  id: `5020${code}`,
  code,
  check: code === '02' ? 1 : 0,
  haveDeliveryFee: code === '04' ? 1 : 0,
}));
const [pickup, delivered, direct, installed, other] = methodsOf(offered);
const [pickupForSite, storedForSite, , , atSite] = siteMethods(offered);
const loaded = {
  lines: [line],
  lists: { address: [warehouse(1, '马库管'), warehouse(2, '高师傅')], billTo: [] },
  methods: methodsOf(offered),
  consignor: 'HZ',
};
const order = createOrder<Order>(loaded);

describe('createOrder, changedOrder', () => {
  test('select the first option of each list, and the default delivery method', () => {
    expect(order.chosen).toMatchObject({ address: { key: 1 }, billTo: undefined });
    expect(order).toMatchObject({
      method: { code: '02' },
      contact: '马库管',
      phone: '13900000001',
    });
  });

  test('keep what was typed when another supplier is chosen', () => {
    const typed = { ...order, contact: '王芳', remark: '急', addedTown: laoshan.town };
    const reopened = createOrder<Order>(loaded, typed);
    expect(reopened).toMatchObject({ contact: '王芳', remark: '急', method: { code: '02' } });
    expect(reopened.addedTown).toBeUndefined();
  });

  test('keep the selected delivery method with its receiver and day', () => {
    const user = { contact: '王芳', phone: '13800001111', day: '2024-05-01' };
    const typed = { ...order, ...user, method: direct };
    expect(createOrder<Order>(loaded, typed)).toMatchObject({ ...user, method: direct });
    expect(changedOrder(typed, selectMethod(loaded.methods, direct))).toMatchObject({
      ...user,
      method: direct,
    });

    // If the method is no longer offered, the end user stays the receiver.
    const remaining = { ...loaded, methods: methodsOf(offered.slice(0, 2)) };
    const method = { code: '04', msg: expect.stringMatching('已不可选') };
    expect(createOrder<Order>(remaining, typed)).toMatchObject({ ...user, method });
    expect(changedOrder(typed, selectMethod(remaining.methods, direct))).toMatchObject({
      ...user,
      method,
    });
    // A method that was only the default is replaced.
    expect(
      selectMethod([{ ...(pickup as DeliveryMethod), check: 1 }], delivered).method,
    ).toMatchObject({
      code: '01',
    });
  });

  test.each<[string, Partial<Order>, Partial<Order>]>([
    [
      'keep the street when only the town changes',
      { regions: { ...laoshan, town: region('沙子口') } },
      { street: '云岭路' },
    ],
    [
      'clear the street when the district changes',
      { regions: { ...laoshan, district: region('黄岛区') } },
      { street: '' },
    ],
    [
      'use the contact of another warehouse, and forget the added town',
      { chosen: { address: warehouse(2, '高师傅') } },
      { contact: '高师傅', phone: '13900000002', addedTown: undefined },
    ],
    ['clear the day when the delivery method changes', { method: direct }, { day: '' }],
  ])('%s', (_, changes, after) => {
    const filled = {
      ...order,
      regions: laoshan,
      street: '云岭路',
      addedTown: laoshan.town,
      day: '2024-05-01',
    };
    expect(changedOrder(filled, changes)).toMatchObject(after);
  });
});

describe('changedOrder: the receiver', () => {
  const keeper = { contact: '马库管', phone: '13900000001' };
  const typed = { contact: '王芳', phone: '13800001111' };
  const nobody = { contact: '', phone: '' };
  const [toWarehouse, toUser] = [{ method: delivered }, { method: direct }];
  const moved = { chosen: { address: warehouse(2, '高师傅') } };
  // Agents send the contacts of an address in a list of their own.
  const person = (contact: string) => ({ key: contact, name: contact, contact, phone: '1' });
  const fromAgent = createOrder<Order>({ ...loaded, lists: { keeper: [person('李库管')] } });
  const undecided = { ...order, ...typed, method: undefined };
  test.each<[string, Order, Partial<Order>[], typeof nobody]>([
    ['is empty for an end user', order, [toUser], nobody],
    ['is empty for an end user after an agent named a contact', fromAgent, [toUser], nobody],
    [
      'stays the end user with another direct delivery method',
      order,
      [toUser, typed, { method: installed }],
      typed,
    ],
    ['stays the end user when the warehouse changes', order, [toUser, typed, moved], typed],
    [
      'is the contact of the warehouse after going back to it',
      order,
      [toUser, typed, toWarehouse],
      keeper,
    ],
    [
      'is the end user again after going back to a direct delivery',
      order,
      [toUser, typed, toWarehouse, toUser],
      typed,
    ],
    ['typed for a warehouse is not used for an end user', order, [typed, toUser], nobody],
    [
      'typed for a warehouse returns with the warehouse',
      order,
      [typed, toUser, toWarehouse],
      typed,
    ],
    [
      'typed before a method is selected is used for an end user',
      undecided,
      [toWarehouse, toUser],
      typed,
    ],
    ['is empty without an address', order, [toUser, typed, { chosen: {} }, toWarehouse], nobody],
    ['is empty without a contact', fromAgent, [{ chosen: { keeper: undefined } }], nobody],
  ])('%s', (_, begun, changes, receiver) => {
    expect(changes.reduce(changedOrder, begun)).toMatchObject(receiver);
  });

  test('is empty when the default method delivers to an end user', () => {
    const methods = [{ ...(direct as DeliveryMethod), check: 1 }];
    expect(createOrder<Order>({ ...loaded, methods })).toMatchObject(nobody);
  });
});

test('consignmentsOf: groups products by supplier and material group', () => {
  const product = (productId: number, orgId: number, materialGroup: string) => ({
    productId,
    orgId,
    materialGroup,
  });
  const consignments = consignmentsOf([
    product(1, 7, 'BX'),
    product(2, 7, 'LG'),
    product(3, 7, 'BX'),
    product(4, 8, 'BX'),
  ]);
  expect(consignments.map(({ productIds }) => productIds.length)).toEqual([2, 1, 1]);
});

describe('arrival date', () => {
  const terms = { consignor: 'goodsType', toUser: '4', toWarehouse: '5' } as const;
  const withoutCounty = { address: { key: 3, name: '3号库' } };
  test.each<[string, Partial<Order>, string | undefined]>([
    ['a pickup', { method: pickup }, undefined],
    ['a delivery to a warehouse', {}, '5'],
    ['a delivery to a warehouse without a county', { chosen: withoutCounty }, undefined],
    ['a delivery to an end user without a town', { method: direct }, undefined],
    ['a delivery to an end user', { method: direct, regions: laoshan }, '4'],
    ['any other method', { method: other, chosen: withoutCounty }, '5'],
    ['a delivery without a sender', { consignor: '' }, undefined],
    ['a pickup for a construction project', { method: pickupForSite }, '5'],
    ['a delivery to a warehouse for a construction project', { method: storedForSite }, undefined],
    ['a delivery to a construction site', { method: atSite, regions: laoshan }, '5'],
  ])('arrivalRequest: for %s, the type is %s', (_, changes, type) => {
    expect(arrivalRequest({ ...order, ...changes }, terms)?.type).toBe(type);
  });

  const route = { detailCode: 'Y', cutOffTime: '16:00', estimatedArrivalTime: '2024-03-05' };
  const estimate = { until: '17:00', day: '3月02号' };
  test.each([
    [
      { code: '200', address: [route] },
      { until: '16:00', day: '3月05号' },
    ],
    [{ code: '200', address: [{ ...route, detailCode: 'N' }] }, estimate],
    [{ code: 0 }, estimate],
  ])('readArrival: %j returns %j', (answer, expected) => {
    expect(readArrival(answer, dayjs('2024-02-29'))).toEqual(expected);
  });
});

test('feeRequest: is undefined without a town, or if the delivery method has no fee', () => {
  const terms = {
    documentSource: '1',
    store: 'code',
    items: ({ lines }: Order) =>
      lines.map(({ productId, quantity }) => ({ productId, qty: quantity })),
  } as const;
  const charged = { ...order, method: direct, regions: laoshan };
  expect(feeRequest(charged, terms)).toMatchObject({
    townCode: '中韩街道',
    trans: '04',
    orderServiceFeeItemDtoList: [{ productId: 11, qty: 2, warehouseInfoId: '' }],
  });
  expect(feeRequest({ ...charged, regions: {} }, terms)).toBeUndefined();
  expect(feeRequest({ ...charged, method: delivered }, terms)).toBeUndefined();

  const lineFee = (salesOrderItemId: number, serviceFee: number) => ({
    productId: 13,
    salesOrderItemId,
    serviceFee,
  });
  const items = [{ productId: '11', serviceFee: 5 }, lineFee(2, 7), lineFee(3, 8)];
  const fee = { totalAmount: 20, orderServiceFeeItemDtoList: items };
  const feeFor = (id: number, productId: number) => feeOfLine(fee, { id, productId });
  expect([feeFor(1, 11), feeFor(1, 12), feeFor(2, 13), feeFor(3, 13)]).toEqual([5, 0, 7, 8]);
  expect(feeOfLine(undefined, { id: 1, productId: 11 })).toBe(0);
  for (const timelinessDate of [undefined, ''])
    expect(earliestDay({ ...fee, timelinessDate }, dayjs('2024-02-27'))).toBe('2024-03-01');
});

describe('retail prices', () => {
  const rule = { type: 1, money: 150, min: 100, max: 200, haveRetailL: 1, bei: 1.5 };
  test.each([
    ['12.3.4a', '12.34'],
    ['２７００．５', '2700.5'],
    ['abc', ''],
    ['.5', '.5'],
  ])('cleanPrice: turns %s into %s', (text, price) => expect(cleanPrice(text)).toBe(price));

  test('retailPriceOf: suggests a price until one is typed', () => {
    expect([retailPriceOf(undefined, rule), retailPriceOf('', rule)]).toEqual(['150', '']);
    expect(retailPriceOf(undefined, { type: 0, money: 150 })).toBe('');
    expect(['5', ''].map(withCents)).toEqual(['5.00', '']);
  });

  const range = '请在默认建议零售价的1.5倍范围内录入价格。';
  test.each([
    ['99.99', rule, `请确认【BCD-330】的零售价格。${range}`],
    ['200.01', { ...rule, haveRetailL: 0 }, '您录入的价格不符合产品公司规定，请按要求录入。'],
    ['', rule, '请输入第2件商品的零售价格'],
    ['100', rule, undefined],
    ['200', rule, undefined],
    ['1', { type: 0 }, undefined],
    ['300', { ...rule, max: undefined }, undefined],
    ['99.99', { ...rule, max: '' }, `请确认【BCD-330】的零售价格。${range}`],
  ])('checkRetailPrices: "%s" with the rule %j returns %s', (retailPrice, ruled, message) => {
    const unwanted = { ...line, quantity: 0, retailPrice: '' };
    const lines = [unwanted, { ...line, retailPrice, rule: ruled }, { ...line, retailPrice: '' }];
    const checked = () => checkRetailPrices(message ? lines : lines.slice(0, 2));
    if (message) expect(checked).toThrow(message);
    else expect(checked).not.toThrow();
  });
});

test('fillKnownUser: keeps what the dealer has entered', () => {
  const formValues = { contact: '', gender: '1', source: usualSource, labels: usualLabels };
  const user = {
    userName: '林晓',
    genderName: '女',
    sourceId: 5,
    sourceName: '老客户',
    userLableList: [{ labelId: 6, labelName: '换新' }],
  };
  const storeValues = { source: { id: 5, source: '老客户' }, labels: [{ id: 6, label: '换新' }] };
  expect(fillKnownUser(formValues, formValues, user)).toEqual({
    ...storeValues,
    gender: '2',
    contact: '林晓',
  });
  const typed = { ...formValues, contact: '林', gender: '2', labels: [] };
  expect(fillKnownUser(typed, formValues, user)).toEqual({ source: storeValues.source });
  expect(fillKnownUser({ ...formValues, ...storeValues }, formValues)).toEqual({});
  expect(
    fillKnownUser({ ...formValues, ...storeValues }, { ...formValues, ...storeValues }),
  ).toEqual({
    source: usualSource,
    labels: usualLabels,
  });
  const stranger = { source: { id: 7, source: '小区拓展' } };
  expect(
    fillKnownUser(formValues, formValues, undefined, { newUserDefaults: stranger }).source,
  ).toBe(stranger.source);
  expect(
    fillKnownUser(formValues, formValues, { userName: '林晓' }, { newUserDefaults: stranger })
      .source,
  ).toBe(usualSource);
});

test('fillKnownUser: fills in the home address unless another one was typed', () => {
  const home = { regions: {}, street: '门店地址' };
  const formValues = { contact: '', gender: '', ...home };
  const user = {
    userName: '林晓',
    provinceCode: '37',
    provinceName: '山东省',
    address: '云岭路18号',
  };
  const found = (entered: object) =>
    fillKnownUser({ ...formValues, ...entered }, formValues, user, {
      defaults: { labels: [] },
      home,
    });
  expect(found({})).toEqual({
    contact: '林晓',
    gender: '2',
    labels: [],
    street: '云岭路18号',
    regions: { province: { key: '37', name: '山东省' } },
  });
  expect(Object.keys(found({ street: '香港中路' }))).toEqual(['labels', 'gender', 'contact']);

  const filled = found({});
  const initial = { ...newUser, ...home };
  const { contact, gender, labels } = newUser;
  expect(clearKnownUser({ ...newUser, ...filled }, filled, initial)).toEqual({
    ...{ contact, gender, labels },
    ...home,
  });
  const edited = { ...newUser, ...filled, contact: '林小', street: '云岭路81号', gender: '1' };
  expect(clearKnownUser(edited, filled, initial)).toEqual({ labels });
  const pasted = { ...edited, street: '云岭路18号', regions: { ...filled.regions } };
  expect(clearKnownUser(pasted, filled, initial)).toEqual({ labels });
});

test.each([
  [{ canUseMoney: 100, totalMoney: 100 }, true, true],
  [{ canUseMoney: 99, totalMoney: 100 }, true, false],
  [{ balanceAccount: 20, totalAdvanceMoney: 20 }, false, true],
  [{ balanceAccount: 20 }, false, false],
  [{}, true, false],
])('coversOrder: with the balance %j (by week: %s), returns %s', (balance, byWeek, enough) => {
  expect(coversOrder(balance, byWeek)).toBe(enough);
});

test('storeTags, addressTags: name the kind of store or address', () => {
  const texts = (tags: [string, string][]) => tags.map(([text]) => text);
  const store = (isSinkShop: unknown, isExclusiveShop: unknown) => ({
    key: 1,
    name: '店',
    isSinkShop,
    isExclusiveShop,
  });
  expect(texts(storeTags(store('1', 1)))).toEqual(['下沉', '专卖']);
  expect(texts(storeTags(store(0, '0')))).toEqual(['门店']);
  expect(texts(storeTags(store(undefined, undefined)))).toEqual([]);
  expect(texts(addressTags({ key: 1, name: '库' }))).toEqual(['仓库']);
});

test('goodsTotals: rounds the amount to cents', () => {
  const lines = [0.1, 0.2].map(price => ({ price, quantity: 1 }));
  expect(goodsTotals(lines).amount).toBe(0.3);
});
