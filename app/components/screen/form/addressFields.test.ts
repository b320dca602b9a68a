import type { Regions } from '../../region/cascade';
import { faultIn } from '../check';
import { addressFields } from './addressFields';
import { checksOf } from './checks';
import { cardsOf, changedValues } from './fields';

interface Address {
  regions: Regions;
  street: string;
}

const fields = addressFields<Address>('regions', 'street', {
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

test.each<[string, Partial<Address>, string | undefined]>([
  ['only a street', { regions: { province: undefined }, street: '云岭路18号' }, '请选择所在地区'],
  ['nothing', { regions: {} }, '请选择所在地区'],
  ['no town', { regions: regionsTo('崂山'), street: '云岭路18号' }, '请选择所在地区'],
  ['no street', { regions: regionsTo('崂山', '中韩'), street: ' ' }, '请填写详细地址'],
  ['complete', { regions: regionsTo('崂山', '中韩'), street: '云岭路18号' }, undefined],
])('addressFields: names the first missing part: %s', async (_, address, message) => {
  const values = { regions: {}, street: '', ...address };
  expect(await faultIn(values, checksOf(cardsOf(fields, values)))).toBe(message);
});

test('addressFields: another district clears the street, unless there was none', () => {
  const street = '云岭路18号';
  const streetAfter = (previous: Regions, regions: Regions) =>
    changedValues(fields, { regions: previous, street }, { regions }).street;
  expect(streetAfter({}, regionsTo('崂山', '中韩'))).toBe(street);
  expect(streetAfter(regionsTo('崂山', '中韩'), regionsTo('崂山', '沙子口'))).toBe(street);
  expect(streetAfter(regionsTo('崂山', '中韩'), regionsTo('市南', '湛山'))).toBe('');
});
