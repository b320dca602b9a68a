/*
 * Checks the pure functions behind the region picker, starting from one cascade with a choice on
 * each level. They return new objects instead of changing their argument, so the tests can share
 * `full`.
 */
import { type Cascade, canShow, chooseRegion, type Region, withList } from './cascade';

const region = (name: string): Region => ({ key: name, name });
const [shandong, beijing] = [region('山东省'), region('北京市')];
const [qingdao, jinan] = [region('青岛市'), region('济南市')];

const full: Cascade = {
  chosen: {
    province: shandong,
    city: qingdao,
    district: region('崂山区'),
    town: region('中韩街道'),
  },
  lists: { province: [shandong, beijing], city: [qingdao, jinan], district: [], town: [] },
  level: 'province',
};

test('chooseRegion: another region clears the lower levels', () => {
  const changed = chooseRegion(full, beijing, 'town');
  expect(changed.chosen).toEqual({ province: beijing });
  expect(changed.lists.province).toHaveLength(2);
  expect(changed.lists.city).toBeUndefined();
  expect(changed.level).toBe('city');
  expect(canShow(changed, 'city')).toBe(true);
  expect(canShow(changed, 'district')).toBe(false);
});

test('chooseRegion: the same region keeps the lower levels', () => {
  // The argument is a new object with the same name. `chooseRegion` compares names, not identity,
  // so everything chosen below the province stays.
  expect(chooseRegion(full, region('山东省'), 'town')).toEqual({ ...full, level: 'city' });
});

test('chooseRegion: stays on the last level', () => {
  expect(chooseRegion({ ...full, level: 'city' }, jinan, 'city').level).toBe('city');
});

test('withList: drops regions whose parent is no longer chosen', () => {
  const changed = chooseRegion(full, beijing, 'town');
  // The list for the old province arrives late: its parent key differs from the one now chosen, so
  // the cascade comes back without it.
  expect(withList(changed, 'city', shandong, [qingdao]).lists.city).toBeUndefined();
  expect(withList(changed, 'city', beijing, [region('市辖区')]).lists.city).toHaveLength(1);
});
