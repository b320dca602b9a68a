import { menuTarget } from './menu';

test.each([
  ['Inventory', { route: 'Inventory' }],
  ['A?x=1&y=2?z=3', { route: 'A', params: { x: '1', y: '2' } }],
  ['A?', { route: 'A?' }],
  ['A?name=%E5%86%B0+%E7%AE%B1&on', { route: 'A', params: { name: '冰 箱', on: '' } }],
  ['A?to=a=b&bad=%E5', { route: 'A', params: { to: 'a=b', bad: '%E5' } }],
  ['A?id=1&id=2&no[]=3', { route: 'A', params: { id: ['1', '2'], no: ['3'] } }],
  [
    'A?status[key]=A&status[name]=B&at[x][]=1',
    { route: 'A', params: { status: { key: 'A', name: 'B' }, at: { x: ['1'] } } },
  ],
  ['A?__proto__[polluted]=1', { route: 'A', params: {} }],
  ['', undefined],
  [undefined, undefined],
])('menuTarget: reads the address %s', (url, target) => {
  expect(menuTarget(url)).toEqual(target);
  expect({}).not.toHaveProperty('polluted');
});
