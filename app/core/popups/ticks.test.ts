import { isTicked, toggleItem } from './ticks';

test('toggleItem: "全部" ticks and unticks all others', () => {
  let list: Parameters<typeof toggleItem>[0] = ['全部', 'A', 'B'].map(name => ({ name }));
  const tickedAfter = (name: string) => {
    const tapped = list.find(item => item.name === name);
    if (tapped) list = toggleItem(list, tapped);
    return list
      .filter(isTicked)
      .map(item => item.name)
      .join();
  };
  expect(['A', 'B', '全部', '全部', 'A'].map(tickedAfter)).toEqual([
    'A',
    '全部,A,B',
    '',
    '全部,A,B',
    'B',
  ]);
});

test('isTicked: accepts 1 and true, also as texts', () => {
  const marks = [1, '1', true, 'true', 0, '0', 'false', undefined];
  expect(marks.map(isCheck => isTicked({ name: '', isCheck })).filter(Boolean)).toHaveLength(4);
});
