import { backend, signIn } from '../../../../test/backend';
import type { StockRow } from '../../../api/records/stock';
import { check } from '../../../components/screen/check';
import { applyChange } from '../../../components/screen/form/applyChange';
import { changedValues } from '../../../components/screen/form/fields';
import * as popups from '../../../core/popups/askPage';
import { goodsChecks, regionCheck } from './checks';
import { couponField, kindField, storeAddress, storeField } from './fields';
import { codeTypes, findCoupons } from './findCoupons';
import { pickFor } from './pick';
import { loadEndUserOrder } from './review';
import { newSale, type RetailSale, type SaleLine, type SaleStore, saleKinds } from './sale';

const [firstStore, secondStore]: [SaleStore, SaleStore] = [
  { key: '1', name: '崂山店', address: '云岭路18号', provinceCode: '37', provinceName: '山东省' },
  {
    key: '2',
    name: '黄岛店',
    address: '长江中路230号',
    provinceCode: '37',
    provinceName: '山东省',
  },
];
const stock = { productCode: 30003, model: 'XQG80-LY1', modelSap: 'XQG80-LY1' };
const line: SaleLine = { stock, quantity: 3, price: '2719.00', codes: [] };
const sample = { ...line, stock: { ...stock, defaultUrl: 'findSampleNoPage' as const } };
const sale: RetailSale = {
  ...newSale,
  pledged: false,
  agreed: true,
  store: firstStore,
  lines: [line, sample],
  choices: { stores: [firstStore, secondStore], billFroms: [], sellers: [] },
  ...storeAddress(firstStore),
};

test('storeField: selecting another store asks before it removes samples, coupons or excess pieces', () => {
  const select = (store: SaleStore, changes: Partial<RetailSale> = {}) => {
    const previous = { ...sale, ...changes };
    const next = changedValues([storeField], previous, { store });
    return { next, question: storeField.question?.(next, previous) };
  };
  const { next, question } = select(secondStore);
  expect(next).toMatchObject({ street: secondStore.address, lines: [{ quantity: 3 }] });
  expect(question).toContain('重新录入样机，');
  expect(select(secondStore, { lines: [line] }).question).toBeFalsy();
  // Selecting the same store again changes nothing, so there is no question.
  const update = jest.fn();
  applyChange([storeField], () => sale, { store: firstStore }, update);
  expect(update).toHaveBeenCalledWith(sale);

  const limitedStore = { ...secondStore, isSpeclalShop: '1' };
  const limits = { limitSingleQuantity: 2, limitTotal: 0 };
  const lines = [{ ...line, codes: [{ couponName: 'MT1' }] }];
  const limitedSale = select(limitedStore, { lines, limits, street: '香港中路66号' });
  expect(limitedSale.next.lines).toMatchObject([{ quantity: 1, codes: [] }]);
  expect(limitedSale.question).toContain('重新录入商品数量、券码，');
  expect(limitedSale.next.street).toBe('香港中路66号');
});

test('kindField: removes coupons from sales to building sites', () => {
  const codes = [{ couponName: 'MT1' }];
  const saleWithCoupon = { ...sale, couponType: codeTypes[3], lines: [{ ...line, codes }] };
  const changedSale = changedValues([kindField, couponField], saleWithCoupon, {
    kind: saleKinds[1],
  });
  expect(changedSale).toMatchObject({ couponType: undefined, lines: [{ codes: [] }] });
});

test("pickFor: applies a specialty store's limits to end users' orders", async () => {
  const standin = backend();
  await signIn(standin);
  const ordered = standin.world.orders.find(
    ({ dataSource, sellerId }) => dataSource === 'user' && sellerId === 501,
  );
  const { limits } = await loadEndUserOrder({ id: ordered?.id });
  expect(limits.limitSingleQuantity).toBeGreaterThan(0);
  expect(limits.limitTotal).toBeGreaterThan(0);

  jest
    .spyOn(popups, 'visitPage')
    .mockImplementation(async (_, { custname } = {}) =>
      (custname as (row: StockRow) => void)(stock),
    );
  const specialtyStore = { ...firstStore, isSpeclalShop: 'T' };
  const pickedQuantity = async (quantity: number) => {
    const lineWithoutStock = { quantity: 0, price: '', codes: [], ordered: { ...stock, quantity } };
    const lines = await pickFor(() => ({}))(
      { ...sale, store: specialtyStore, limits, lines: [lineWithoutStock] },
      lineWithoutStock,
    );
    return lines?.[0]?.quantity;
  };
  expect(await pickedQuantity(2)).toBe(2);
  expect(await pickedQuantity(limits.limitSingleQuantity + 2)).toBe(1);
});

test('regionCheck: refuses a street in another region, unless the map service fails', async () => {
  const standin = backend();
  await signIn(standin);
  const district = (key: string) => ({ ...sale, regions: { district: { key, name: '' } } });
  const message = '当前选择的省市区与收货地址不一致';
  await check(district('370212000000'), [regionCheck]);
  await expect(check(district('330106000000'), [regionCheck])).rejects.toThrow(message);
  standin.faults.add({ on: 'aMapV5Placeext', refuse: '系统繁忙' });
  await check(district('330106000000'), [regionCheck]);
});

test('goodsChecks: refuse lines without stock', async () => {
  const rule = { type: 1, money: 2719, min: 2000, max: 3000 };
  const availableLine = { ...line, quantity: 1, rule, stock: { ...stock, invStatusId: '10' } };
  const checkQuantity = (bigQty?: number) =>
    check(
      { ...sale, lines: [{ ...availableLine, stock: { ...availableLine.stock, bigQty } }] },
      goodsChecks,
    );
  await checkQuantity(1);
  await expect(checkQuantity()).rejects.toThrow('第1件商品的销售数量大于了可用数量');
});

test("goodsChecks: accept any price if the line has the maker's card", async () => {
  const rule = { type: 1, money: 2719, min: 2500, max: 2700 };
  const lineWithCard = {
    ...line,
    quantity: 1,
    price: '2219.00',
    rule,
    stock: { ...stock, invStatusId: '10', bigQty: 1 },
    codes: [{ couponName: '6900000000001', retailPrice: 2719, finalPrice: 2219 }],
  };
  await check({ ...sale, couponType: codeTypes[0], lines: [lineWithCard] }, goodsChecks);
});

test.each([
  ['蓝笺卡', '6900000000001', { finalPrice: 2519, retailPrice: 2719 }],
  ['抖音', '880000000002', { couponName: '待核销1码', certificateId: '880000000002' }],
  ['以旧换新', 'JJHX00000000001', { couponTitle: '300.00', recycleOrderNum: 'JJHX00000000001' }],
  ['美团到店', 'MT00000001', { couponName: 'MT00000001', couponTitle: '80元到店券' }],
])(
  'findCoupons: finds a coupon of type %s once, and refuses it once it is used',
  async (name, code, expected) => {
    const standin = backend();
    await signIn(standin);
    const couponType = codeTypes.find(type => type.name === name);
    const saleWithCoupon = { ...sale, couponType };
    const codes = await findCoupons(saleWithCoupon, line, code);
    expect(codes).toEqual([expect.objectContaining(expected)]);
    const attached = { ...saleWithCoupon, lines: [{ ...line, codes }] };
    await expect(findCoupons(attached, line, code)).rejects.toThrow('该券码已添加');
    for (const coupon of standin.world.coupons) coupon.usedFor = 1;
    await expect(findCoupons(saleWithCoupon, line, code)).rejects.toThrow('已使用');
  },
);

test('findCoupons: finds another coupon if neither has a certificate', async () => {
  await signIn(backend());
  const couponType = codeTypes.find(({ name }) => name === '美团到店');
  const codes = [{ couponName: 'MT00000002', certificateId: '' }];
  const saleWithCoupon = { ...sale, couponType, lines: [{ ...line, codes }] };
  await expect(findCoupons(saleWithCoupon, line, 'MT00000001')).resolves.toHaveLength(1);
});
