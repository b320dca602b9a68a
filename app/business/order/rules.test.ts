import dayjs from 'dayjs';
import { coversOrder } from './account';
import { arrivalIn, routeOf } from './arrival';
import { consignmentsOf } from './delivery';
import { newUser, usualLabels, usualSource } from './endUser';
import { earliestDay, feeOf, feeQuestion } from './fee';
import { withKnownUser, withoutKnown } from './knownUser';
import { beginOrder, changedOrder, goodsTotals, type Order, type OrderLine, waysOf } from './order';
import { checkRetailPrices, leftPrice, retailPriceOf, typedPrice } from './retail';
import { addressTags, storeTags } from './tags';
import { type Method, methodsOf, siteMethods } from './ways';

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
const order = beginOrder<Order>(loaded);

describe('a form', () => {
  test('opens with the first of every list, and with the method that is marked', () => {
    expect(order.chosen).toMatchObject({ address: { key: 1 }, billTo: undefined });
    expect(order).toMatchObject({
      method: { code: '02' },
      contact: '马库管',
      phone: '13900000001',
    });
  });

  test('keeps what was typed when another supplier is chosen', () => {
    const typed = { ...order, contact: '王芳', remark: '急', mended: laoshan.town };
    const again = beginOrder<Order>(loaded, typed);
    expect(again).toMatchObject({ contact: '王芳', remark: '急', method: { code: '02' } });
    expect(again.mended).toBeUndefined();
  });

  test('keeps a chosen way of delivery, with whom it is for and when', () => {
    const user = { contact: '王芳', phone: '13800001111', day: '2024-05-01' };
    const typed = { ...order, ...user, method: direct };
    expect(beginOrder<Order>(loaded, typed)).toMatchObject({ ...user, method: direct });
    expect(changedOrder(typed, waysOf(loaded.methods, direct))).toMatchObject({
      ...user,
      method: direct,
    });

    // No warehouse's keeper takes in what was meant for the user.
    const left = { ...loaded, methods: methodsOf(offered.slice(0, 2)) };
    const method = { code: '04', msg: expect.stringMatching('已不可选') };
    expect(beginOrder<Order>(left, typed)).toMatchObject({ ...user, method });
    expect(changedOrder(typed, waysOf(left.methods, direct))).toMatchObject({ ...user, method });
    // What nobody has chosen gives way.
    expect(waysOf([{ ...(pickup as Method), check: 1 }], delivered).method).toMatchObject({
      code: '01',
    });
  });

  test.each<[string, Partial<Order>, Partial<Order>]>([
    [
      'another town keeps the street',
      { regions: { ...laoshan, town: region('沙子口') } },
      { street: '云岭路' },
    ],
    [
      'another district empties it',
      { regions: { ...laoshan, district: region('黄岛区') } },
      { street: '' },
    ],
    [
      'another warehouse has a keeper of its own, and nothing to mend yet',
      { chosen: { address: warehouse(2, '高师傅') } },
      { contact: '高师傅', phone: '13900000002', mended: undefined },
    ],
    ['another way of delivery has other days', { method: direct }, { day: '' }],
  ])('%s', (_, changes, after) => {
    const filled = {
      ...order,
      regions: laoshan,
      street: '云岭路',
      mended: laoshan.town,
      day: '2024-05-01',
    };
    expect(changedOrder(filled, changes)).toMatchObject(after);
  });
});

describe('the receiver', () => {
  const keeper = { contact: '马库管', phone: '13900000001' };
  const typed = { contact: '王芳', phone: '13800001111' };
  const nobody = { contact: '', phone: '' };
  const [toWarehouse, toUser] = [{ method: delivered }, { method: direct }];
  const moved = { chosen: { address: warehouse(2, '高师傅') } };
  // Agents name the keepers of an address themselves.
  const person = (contact: string) => ({ key: contact, name: contact, contact, phone: '1' });
  const fromAgent = beginOrder<Order>({ ...loaded, lists: { keeper: [person('李库管')] } });
  const undecided = { ...order, ...typed, method: undefined };
  test.each<[string, Order, Partial<Order>[], typeof nobody]>([
    ['is empty for an end user', order, [toUser], nobody],
    ['is empty for an end user, after an agent named a keeper', fromAgent, [toUser], nobody],
    ['is the end user by each way to them', order, [toUser, typed, { method: installed }], typed],
    ['is the end user from each warehouse', order, [toUser, typed, moved], typed],
    ['is the keeper at a warehouse', order, [toUser, typed, toWarehouse], keeper],
    ['is the end user again', order, [toUser, typed, toWarehouse, toUser], typed],
    ['typed for a warehouse is not the end user', order, [typed, toUser], nobody],
    ['typed for a warehouse is there again', order, [typed, toUser, toWarehouse], typed],
    ['typed before the way is the end user', undecided, [toWarehouse, toUser], typed],
    ['is empty without an address', order, [toUser, typed, { chosen: {} }, toWarehouse], nobody],
    ['is empty without a keeper', fromAgent, [{ chosen: { keeper: undefined } }], nobody],
  ])('%s', (_, begun, changes, receiver) => {
    expect(changes.reduce(changedOrder, begun)).toMatchObject(receiver);
  });

  test('is empty in a form that opens with an end user', () => {
    const methods = [{ ...(direct as Method), check: 1 }];
    expect(beginOrder<Order>({ ...loaded, methods })).toMatchObject(nobody);
  });
});

test('products go in one consignment by supplier and material group', () => {
  const of = (productId: number, orgId: number, materialGroup: string) => ({
    productId,
    orgId,
    materialGroup,
  });
  const consignments = consignmentsOf([
    of(1, 7, 'BX'),
    of(2, 7, 'LG'),
    of(3, 7, 'BX'),
    of(4, 8, 'BX'),
  ]);
  expect(consignments.map(({ productIds }) => productIds.length)).toEqual([2, 1, 1]);
});

describe('the arrival', () => {
  const terms = { consignor: 'goodsType', toUser: '4', toWarehouse: '5' } as const;
  const nowhere = { address: { key: 3, name: '3号库' } };
  test.each<[string, Partial<Order>, string | undefined]>([
    ['of what is picked up', { method: pickup }, undefined],
    ['at a warehouse', {}, '5'],
    ['at a warehouse without its county', { chosen: nowhere }, undefined],
    ['at an end user without a town', { method: direct }, undefined],
    ['at an end user', { method: direct, regions: laoshan }, '4'],
    ['by any other way', { method: other, chosen: nowhere }, '5'],
    ['of what nobody sends off', { consignor: '' }, undefined],
    ['of what is picked up for a building site', { method: pickupForSite }, '5'],
    ['at a warehouse, for a building site', { method: storedForSite }, undefined],
    ['at the building site', { method: atSite, regions: laoshan }, '5'],
  ])('%s is asked as %s', (_, changes, type) => {
    expect(routeOf({ ...order, ...changes }, terms)?.type).toBe(type);
  });

  const route = { detailCode: 'Y', cutOffTime: '16:00', estimatedArrivalTime: '2024-03-05' };
  const usual = { until: '17:00', day: '3月02号' };
  test.each([
    [
      { code: '200', address: [route] },
      { until: '16:00', day: '3月05号' },
    ],
    [{ code: '200', address: [{ ...route, detailCode: 'N' }] }, usual],
    [{ code: 0 }, usual],
  ])('%j is told as %j', (answer, told) => {
    expect(arrivalIn(answer, dayjs('2024-02-29'))).toEqual(told);
  });
});

test('a delivery is charged where it goes to a known town, by a method that has a fee', () => {
  const terms = {
    documentSource: '1',
    store: 'code',
    items: ({ lines }: Order) =>
      lines.map(({ productId, quantity }) => ({ productId, qty: quantity })),
  } as const;
  const charged = { ...order, method: direct, regions: laoshan };
  expect(feeQuestion(charged, terms)).toMatchObject({
    townCode: '中韩街道',
    trans: '04',
    orderServiceFeeItemDtoList: [{ productId: 11, qty: 2, warehouseInfoId: '' }],
  });
  expect(feeQuestion({ ...charged, regions: {} }, terms)).toBeUndefined();
  expect(feeQuestion({ ...charged, method: delivered }, terms)).toBeUndefined();

  const lineFee = (salesOrderItemId: number, serviceFee: number) => ({
    productId: 13,
    salesOrderItemId,
    serviceFee,
  });
  const items = [{ productId: '11', serviceFee: 5 }, lineFee(2, 7), lineFee(3, 8)];
  const fee = { totalAmount: 20, orderServiceFeeItemDtoList: items };
  const told = (id: number, productId: number) => feeOf(fee, { id, productId });
  expect([told(1, 11), told(1, 12), told(2, 13), told(3, 13)]).toEqual([5, 0, 7, 8]);
  expect(feeOf(undefined, { id: 1, productId: 11 })).toBe(0);
  expect(earliestDay(fee, dayjs('2024-02-27'))).toBe('2024-03-01');
});

describe('a retail price', () => {
  const rule = { type: 1, money: 150, min: 100, max: 200, haveRetailL: 1, bei: 1.5 };
  test.each([
    ['12.3.4a', '12.34'],
    ['２７００．５', '2700.5'],
    ['abc', ''],
    ['.5', '.5'],
  ])('typed as %s is %s', (text, price) => expect(typedPrice(text)).toBe(price));

  test('is suggested until one is typed, and written with its cents once it is left', () => {
    expect([retailPriceOf(undefined, rule), retailPriceOf('', rule)]).toEqual(['150', '']);
    expect(retailPriceOf(undefined, { type: 0, money: 150 })).toBe('');
    expect(['5', ''].map(leftPrice)).toEqual(['5.00', '']);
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
  ])('of %s under %j', (retailPrice, ruled, message) => {
    const unwanted = { ...line, quantity: 0, retailPrice: '' };
    const lines = [unwanted, { ...line, retailPrice, rule: ruled }, { ...line, retailPrice: '' }];
    const checked = () => checkRetailPrices(message ? lines : lines.slice(0, 2));
    if (message) expect(checked).toThrow(message);
    else expect(checked).not.toThrow();
  });
});

test('what is known of a user never replaces what was entered meanwhile', () => {
  const asked = { contact: '', gender: '1', source: usualSource, labels: usualLabels };
  const user = {
    userName: '林晓',
    genderName: '女',
    sourceId: 5,
    sourceName: '老客户',
    userLableList: [{ labelId: 6, labelName: '换新' }],
  };
  const known = { source: { id: 5, source: '老客户' }, labels: [{ id: 6, label: '换新' }] };
  expect(withKnownUser(asked, asked, user)).toEqual({ ...known, gender: '2', contact: '林晓' });
  const typed = { ...asked, contact: '林', gender: '2', labels: [] };
  expect(withKnownUser(typed, asked, user)).toEqual({ source: known.source });
  expect(withKnownUser({ ...asked, ...known }, asked)).toEqual({});
  expect(withKnownUser({ ...asked, ...known }, { ...asked, ...known })).toEqual({
    source: usualSource,
    labels: usualLabels,
  });
  const stranger = { source: { id: 7, source: '小区拓展' } };
  expect(withKnownUser(asked, asked, undefined, { stranger }).source).toBe(stranger.source);
  expect(withKnownUser(asked, asked, { userName: '林晓' }, { stranger }).source).toBe(usualSource);
});

test('goods go to where a known user lives, unless another address was typed', () => {
  const home = { regions: {}, street: '门店地址' };
  const asked = { contact: '', gender: '', ...home };
  const user = {
    userName: '林晓',
    provinceCode: '37',
    provinceName: '山东省',
    address: '云岭路18号',
  };
  const found = (now: object) =>
    withKnownUser({ ...asked, ...now }, asked, user, { usual: { labels: [] }, home });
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
  expect(withoutKnown({ ...newUser, ...filled }, filled, initial)).toEqual({
    ...{ contact, gender, labels },
    ...home,
  });
  const mended = { ...newUser, ...filled, contact: '林小', street: '云岭路81号', gender: '1' };
  expect(withoutKnown(mended, filled, initial)).toEqual({ labels });
});

test.each([
  [{ canUseMoney: 100, totalMoney: 100 }, true, true],
  [{ canUseMoney: 99, totalMoney: 100 }, true, false],
  [{ balanceAccount: 20, totalAdvanceMoney: 20 }, false, true],
  [{ balanceAccount: 20 }, false, false],
  [{}, true, false],
])('a balance of %j, by week %s, covers its order: %s', (balance, byWeek, enough) => {
  expect(coversOrder(balance, byWeek)).toBe(enough);
});

test('stores and addresses are told apart by their tags', () => {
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

test('money that just covers an order is not short of it by a binary fraction', () => {
  const lines = [0.1, 0.2].map(price => ({ price, quantity: 1 }));
  expect(goodsTotals(lines).amount).toBe(0.3);
});
