import { shownSlots } from './tabSlots';

const [grid, sinking] = ['20231110', '17594638392'];

test.each([
  [undefined, '首页 采购 会场 栖屿 我的'],
  [[], '首页 采购 会场 栖屿 我的'],
  [[grid], '首页 任务 采购 我的'],
  [[sinking], '首页 任务 我的'],
  [[grid, sinking], '首页 任务 我的'],
])('shownSlots: with the jobs %j they are %s', (jobs, names) => {
  const slots = shownSlots(jobs && { account: 'a', jobs }, 0);
  expect(slots.map(({ name }) => name).join(' ')).toBe(names);
});

test('shownSlots: applies a short configuration to the first slots, and never redirects the mall', () => {
  const item = {
    url: 'Elsewhere',
    name: '新',
    iconUrlPathInfo: 'idle.png',
    iconUrlSelectedPathInfo: 'chosen.png',
    font: 'grey',
    fontSelected: 'red',
  };
  const slots = shownSlots({ account: 'a' }, 2, Array(5).fill(item));
  expect(
    slots.map(({ route, name, selected, colour, icon }) => [
      route,
      name,
      selected,
      colour,
      icon.uri,
    ]),
  ).toEqual([
    ['Elsewhere', '新', false, 'grey', 'idle.png'],
    ['Elsewhere', '新', true, 'red', 'chosen.png'],
    ['Elsewhere', '新', false, 'grey', 'idle.png'],
    [undefined, '新', false, 'grey', 'idle.png'],
    ['me', '我的', false, '#262626', undefined],
  ]);
});
