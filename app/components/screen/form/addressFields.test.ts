import type { Regions } from '../../region/cascade';
import { faultIn } from '../check';
import { addressFields } from './addressFields';
import { checksOf } from './checks';
import { cardsOf, changedValues } from './fields';

interface Place {
  regions: Regions;
  street: string;
}

const fields = addressFields<Place>('regions', 'street', {
  label: '所在地区',
  missing: ['请选择所在地区', '请填写详细地址'],
});
const region = (key: string) => ({ key, name: key });
const regionsTo = (district: string, town?: string): Regions => ({
  province: region('37'),
  city: region('3702'),
  district: region(district),
  town: town ? region(town) : undefined,
});

test.each<[string, Partial<Place>, string | undefined]>([
  ['a street alone', { regions: { province: undefined }, street: '云岭路18号' }, '请选择所在地区'],
  ['neither', { regions: {} }, '请选择所在地区'],
  ['no town', { regions: regionsTo('崂山'), street: '云岭路18号' }, '请选择所在地区'],
  ['no street', { regions: regionsTo('崂山', '中韩'), street: ' ' }, '请填写详细地址'],
  ['all of it', { regions: regionsTo('崂山', '中韩'), street: '云岭路18号' }, undefined],
])('an address is asked for from its region on: %s', async (_, place, told) => {
  const values = { regions: {}, street: '', ...place };
  expect(await faultIn(values, checksOf(cardsOf(fields, values)))).toBe(told);
});

test('a street goes with its district, and stays when that was missing', () => {
  const street = '云岭路18号';
  const after = (before: Regions, regions: Regions) =>
    changedValues(fields, { regions: before, street }, { regions }).street;
  expect(after({}, regionsTo('崂山', '中韩'))).toBe(street);
  expect(after(regionsTo('崂山', '中韩'), regionsTo('崂山', '沙子口'))).toBe(street);
  expect(after(regionsTo('崂山', '中韩'), regionsTo('市南', '湛山'))).toBe('');
});
