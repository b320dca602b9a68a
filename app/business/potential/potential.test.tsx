import { screen } from '@testing-library/react-native';
import { useState } from 'react';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { UserLabels } from './UserLabels';
import { UserSources } from './UserSources';

test('at most eight labels are chosen, and one of the dealer’s own is chosen at once', async () => {
  const told = jest.fn();
  const names = ['甲', '乙', '丙', '丁', '戊', '己'];
  const { standin } = await openScreen(() => <UserLabels id={501} onChange={told} />, {
    before: ({ world }) => world.userLabels.push(...names.map((label, id) => ({ id, label }))),
  });
  const chosen = () =>
    told.mock.lastCall[0].flatMap((label: { select: boolean; label: string }) =>
      label.select ? label.label : [],
    );
  await screen.findByText('新居');
  await press('新居');
  await press('+');
  await type('自定义', '老邻居');
  await press('确定');
  expect(chosen()).toEqual(['新居', '老邻居']);
  expect(standin.sent('saveInfo')[0]?.fields).toMatchObject({ label: '老邻居', type: '2' });

  for (const name of names) await press(name);
  expect(chosen()).toHaveLength(8);
  await press('换新');
  expect(await screen.findByText('最多可选8个标签')).toBeOnTheScreen();
  expect(chosen()).toHaveLength(8);
});

test('labels that did not come are asked for again, without leaving the form', async () => {
  await openScreen(() => <UserLabels id={501} />, {
    before: ({ faults }) =>
      faults.add({ on: 'shopPotentialLabel/findList', times: 1, refuse: '系统繁忙' }),
  });
  await screen.findByText('重试');
  await press('重试');
  await screen.findByText('新居');
  expect(screen.queryByText('重试')).toBeNull();
});

test('one source is chosen; a second tap gives it back', async () => {
  const told = jest.fn();
  await openScreen(() => {
    const [source, setSource] = useState<{ id: string | number; source: string }>();
    const change = (next?: typeof source) => {
      told(next?.source);
      setSource(next);
    };
    return <UserSources id={501} data={source} onChange={change} />;
  });
  await screen.findByText('自然到访');
  for (const name of ['自然到访', '老客户介绍', '老客户介绍']) await press(name);
  expect(told.mock.calls.flat()).toEqual(['自然到访', '老客户介绍', undefined]);
});
