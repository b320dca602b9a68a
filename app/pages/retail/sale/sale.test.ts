import { backend, signIn } from '../../../../test/backend';
import type { StockRow } from '../../../api/records/stock';
import { check } from '../../../components/screen/check';
import { changedValues } from '../../../components/screen/form/fields';
import * as popups from '../../../core/popups/askPage';
import { elsewhere, goodsChecks } from './checks';
import { codeTypes, lookUp } from './codes';
import { addressOf, coupons, kind, storeField } from './fields';
import { pickFor } from './pick';
import { consumersOrder } from './review';
import { newSale, type RetailSale, type SaleLine, type SaleStore, saleKinds } from './sale';

const [here, there]: [SaleStore, SaleStore] = [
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
  store: here,
  lines: [line, sample],
  offers: { stores: [here, there], billFroms: [], sellers: [] },
  ...addressOf(here),
};

test('another store sells none of the samples of the first, and leaves a typed address alone', () => {
  const after = changedValues([storeField], sale, { store: there });
  expect(after).toMatchObject({ street: there.address, lines: [{ quantity: 1 }] });
  const typed = { ...sale, street: '香港中路66号' };
  expect(changedValues([storeField], typed, { store: there }).street).toBe('香港中路66号');
});

test('a building site pays with no codes, which nobody would see there', () => {
  const codes = [{ couponName: 'MT1' }];
  const paid = { ...sale, coupons: codeTypes[3], lines: [{ ...line, codes }] };
  const after = changedValues([kind, coupons], paid, { kind: saleKinds[1] });
  expect(after).toMatchObject({ coupons: undefined, lines: [{ codes: [] }] });
});

test('a specialty store has its limits on what consumers ordered by themselves, too', async () => {
  const standin = backend();
  await signIn(standin);
  const ordered = standin.world.orders.find(
    ({ dataSource, sellerId }) => dataSource === 'user' && sellerId === 501,
  );
  const { limits } = await consumersOrder({ id: ordered?.id });
  expect(limits.limitSingleQuantity).toBeGreaterThan(0);
  expect(limits.limitTotal).toBeGreaterThan(0);

  jest
    .spyOn(popups, 'visitPage')
    .mockImplementation(async (_, { custname } = {}) =>
      (custname as (row: StockRow) => void)(stock),
    );
  const ofMaker = { ...here, isSpeclalShop: 'T' };
  const pieces = async (quantity: number) => {
    const waits = { quantity: 0, price: '', codes: [], ordered: { ...stock, quantity } };
    const lines = await pickFor(() => ({}))(
      { ...sale, store: ofMaker, limits, lines: [waits] },
      waits,
    );
    return lines?.[0]?.quantity;
  };
  expect(await pieces(2)).toBe(2);
  expect(await pieces(limits.limitSingleQuantity + 2)).toBe(1);
});

test('a street must lie in its region, unless the map has no answer', async () => {
  const standin = backend();
  await signIn(standin);
  const district = (key: string) => ({ ...sale, regions: { district: { key, name: '' } } });
  const told = '当前选择的省市区与收货地址不一致';
  await check(district('370212000000'), [elsewhere]);
  await expect(check(district('330106000000'), [elsewhere])).rejects.toThrow(told);
  standin.faults.add({ on: 'aMapV5Placeext', refuse: '系统繁忙' });
  await check(district('330106000000'), [elsewhere]);
});

test('what is no longer there is not sold', async () => {
  const rule = { type: 1, money: 2719, min: 2000, max: 3000 };
  const kept = { ...line, quantity: 1, rule, stock: { ...stock, invStatusId: '10' } };
  const sold = (bigQty?: number) =>
    check({ ...sale, lines: [{ ...kept, stock: { ...kept.stock, bigQty } }] }, goodsChecks);
  await sold(1);
  await expect(sold()).rejects.toThrow('第1件商品的销售数量大于了可用数量');
});

test.each([
  ['蓝笺卡', '6900000000001', { finalPrice: 2519, retailPrice: 2719 }],
  ['抖音', '880000000002', { couponName: '待核销1码', certificateId: '880000000002' }],
  ['以旧换新', 'JJHX00000000001', { couponTitle: '300.00', recycleOrderNum: 'JJHX00000000001' }],
  ['美团到店', 'MT00000001', { couponName: 'MT00000001', couponTitle: '80元到店券' }],
])('%s takes something off, once', async (name, code, worth) => {
  const standin = backend();
  await signIn(standin);
  const coupons = codeTypes.find(type => type.name === name);
  const paid = { ...sale, coupons };
  expect(await lookUp(paid, line, code)).toEqual([expect.objectContaining(worth)]);
  for (const coupon of standin.world.coupons) coupon.usedFor = 1;
  await expect(lookUp(paid, line, code)).rejects.toThrow('已使用');
});
