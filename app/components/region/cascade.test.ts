import { arrived, type Cascade, canShow, chooseRegion, type Region } from './cascade';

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

test('another region empties what lies below it, with the lists', () => {
  const moved = chooseRegion(full, beijing, 'town');
  expect(moved.chosen).toEqual({ province: beijing });
  expect(moved.lists.province).toHaveLength(2);
  expect(moved.lists.city).toBeUndefined();
  expect(moved.level).toBe('city');
  expect(canShow(moved, 'city')).toBe(true);
  expect(canShow(moved, 'district')).toBe(false);
});

test('the same region keeps everything below it', () => {
  expect(chooseRegion(full, region('山东省'), 'town')).toEqual({ ...full, level: 'city' });
});

test('the last level wanted stays on show', () => {
  expect(chooseRegion({ ...full, level: 'city' }, jinan, 'city').level).toBe('city');
});

test('regions below a region that was left meanwhile are dropped', () => {
  const moved = chooseRegion(full, beijing, 'town');
  expect(arrived(moved, 'city', shandong, [qingdao]).lists.city).toBeUndefined();
  expect(arrived(moved, 'city', beijing, [region('市辖区')]).lists.city).toHaveLength(1);
});
