import { gridPosition, isStoreStaff } from './roles';

test.each([
  [['20231110', '17594638392'], 'GRIDMANAGER'],
  [['17594638392'], 'SINKINGCHANNEL'],
  [undefined, undefined],
])('gridPosition: with the jobs %j, returns %s', (jobs, position) => {
  expect(gridPosition({ jobs })).toBe(position);
});

test('isStoreStaff: requires a store job at a specialty store', () => {
  const jobs = ['14181287851'];
  expect(isStoreStaff({ jobs, specialShop: '1' })).toBe(true);
  expect(isStoreStaff({ jobs, specialShop: 0 })).toBe(false);
  expect(isStoreStaff({ specialShop: 1 })).toBe(false);
});
