import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { press, scrollDown, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import type { Option } from '../../api/options';
import { ListScreen } from './ListScreen';
import { choice, dateRange, lastMonth, numberRange, type Terms, text } from './list/criteria';

const load = jest.fn(async (_: Terms) => ({ list: ['第一行'], totalPage: 1 }));

const Stocks = () => (
  <ListScreen<string>
    drawer={[text('型号', 'model'), numberRange('库龄', 'from', 'to')]}
    checks={[[({ from, to }) => Number(from) > Number(to), '请输入正确的库龄']]}
    resetsAtOnce
    load={load}
    row={row => <Text>{row}</Text>}
    empty="暂无数据"
  />
);

test('ListScreen: keeps the drawer open if its values are wrong', async () => {
  await openScreen(Stocks);
  await press('筛选');
  await type('库龄，最小', '90');
  await type('库龄，最大', '30');
  await press('确定');
  expect(screen.getByText('请输入正确的库龄')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(1);

  await type('库龄，最大', '120');
  await press('确定');
  expect(load).toHaveBeenLastCalledWith({ model: '', from: '90', to: '120' }, 1);

  await press('筛选');
  await press('重置');
  expect(load).toHaveBeenLastCalledWith({ model: '', from: '', to: '' }, 1);
  expect(screen.getByText('重置')).toBeTruthy();
});

test('ListScreen: offers a retry in the drawer if the options of a filter fail to load', async () => {
  const loadGroups = jest.fn().mockRejectedValue(new Error('系统繁忙'));
  await openScreen(() => (
    <ListScreen<string>
      drawer={[choice('物料组', 'group', loadGroups)]}
      load={load}
      row={row => <Text>{row}</Text>}
      empty="暂无数据"
    />
  ));
  await press('筛选');
  loadGroups.mockResolvedValue([{ key: 'BX', name: '冰箱' }]);
  await press('点击重试');
  await press('冰箱');
  await press('确定');
  expect(load).toHaveBeenLastCalledWith({ group: 'BX' }, 1);
});

test('ListScreen: with `sendsEmpty`, also sends the terms of empty filters', async () => {
  await openScreen(() => (
    <ListScreen<string>
      drawer={[
        text('型号', 'model'),
        dateRange('日期', 'from', 'to'),
        text('周', 'week', { optional: true }),
        text('任务', 'task', { initial: () => '开门红' }),
      ]}
      sendsEmpty
      load={load}
      row={row => <Text>{row}</Text>}
      empty="暂无数据"
    />
  ));
  expect(load).toHaveBeenLastCalledWith({ model: '', from: '', to: '', task: '开门红' }, 1);
});

test('ListScreen: "select all" only affects the rows that are shown', async () => {
  const goOn = jest.fn();
  const Picks = () => {
    const [onlyRows, setOnlyRows] = useState<string[]>();
    return (
      <ListScreen<string>
        load={async () => ({ list: ['第一行', '第二行', '第三行'], totalPage: 1 })}
        row={row => <Text>{row}</Text>}
        onlyRows={onlyRows}
        batch={{
          actions: [
            { label: '查看已选', run: setOnlyRows },
            { label: '下一步', run: goOn },
          ],
        }}
        empty="暂无数据"
      />
    );
  };
  await openScreen(Picks);
  await press('选择第2项');
  await press('查看已选');
  await press('全选');
  await press('全选');
  await press('下一步');
  expect(goOn).toHaveBeenCalledWith(['第二行']);
});

test('ListScreen: several rows are sent once each, even if the next page repeats some', async () => {
  const send = jest.fn();
  const pages = [
    ['第一行', '第二行'],
    ['第二行', '第三行'],
  ];
  await openScreen(() => (
    <ListScreen<string>
      load={async (_, pageNo) => ({ list: pages[pageNo - 1] ?? [], totalPage: 2 })}
      row={row => <Text>{row}</Text>}
      batch={{ actions: [{ label: '批量通过', send }] }}
      empty="暂无数据"
    />
  ));
  scrollDown();
  await screen.findByText('第三行');
  await press('全选');
  await press('批量通过');
  expect(send).toHaveBeenCalledWith(['第一行', '第二行', '第三行']);
});

test('ListScreen: a default choice that is loaded late changes nothing on the next tab', async () => {
  const answer: Record<string, () => void> = {};
  const loadGroups = ({ tab }: Terms) =>
    new Promise<Option[]>(resolve => {
      answer[`${tab}`] = () => resolve([{ key: `${tab}`, name: `${tab}的组` }]);
    });
  await openScreen(() => (
    <ListScreen<string>
      tabs={{ term: 'tab', options: ['冰箱', '空调'].map(key => ({ key, name: key })) }}
      bar={[choice('物料组', 'group', loadGroups, { dependsOn: 'tab', firstByDefault: true })]}
      load={load}
      row={row => <Text>{row}</Text>}
      empty="暂无数据"
    />
  ));
  await press('空调');
  await act(async () => answer.空调?.());
  await act(async () => answer.冰箱?.());
  expect(screen.getByText('空调的组')).toBeTruthy();
});

test('ListScreen: updates its initial dates on a new day, unless the user has changed them', async () => {
  jest.useFakeTimers({
    now: new Date(2026, 4, 20, 23),
    advanceTimers: true,
    doNotFake: ['setTimeout', 'clearTimeout', 'setImmediate', 'queueMicrotask', 'nextTick'],
  });
  await openScreen(() => (
    <ListScreen<string>
      drawer={[dateRange('订单日期', 'from', 'to', { presets: true, initial: lastMonth })]}
      load={load}
      row={row => <Text>{row}</Text>}
      empty="暂无数据"
    />
  ));
  async function refreshOn(day: number) {
    jest.setSystemTime(new Date(2026, 4, day, 8));
    await act(() => screen.getByTestId('rows').props.refreshControl.props.onRefresh());
  }
  expect(load).toHaveBeenLastCalledWith({ from: '2026-04-20', to: '2026-05-20' }, 1);
  await refreshOn(21);
  expect(load).toHaveBeenLastCalledWith({ from: '2026-04-21', to: '2026-05-21' }, 1);
  await press('筛选');
  await press('最近三个月');
  await press('确定');
  await refreshOn(22);
  expect(load).toHaveBeenLastCalledWith({ from: '2026-02-21', to: '2026-05-21' }, 1);
  jest.useRealTimers();
});
