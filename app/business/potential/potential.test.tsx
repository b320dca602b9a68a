import { screen } from '@testing-library/react-native';
import { useState } from 'react';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { UserLabels } from './UserLabels';
import { UserSources } from './UserSources';

test('UserLabels: allows eight labels, and selects a new label at once', async () => {
  const onChange = jest.fn();
  const names = ['甲', '乙', '丙', '丁', '戊', '己'];
  const { standin } = await openScreen(() => <UserLabels id={501} onChange={onChange} />, {
    before: ({ world }) => world.userLabels.push(...names.map((label, id) => ({ id, label }))),
  });
  const chosen = () =>
    onChange.mock.lastCall[0].flatMap((label: { select: boolean; label: string }) =>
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

test("UserLabels: keeps the chosen labels and offers a retry if the others can't be loaded", async () => {
  const onChange = jest.fn();
  const data = [{ id: 5007818, label: '换新' }];
  await openScreen(() => <UserLabels id={501} data={data} onChange={onChange} />, {
    before: ({ faults }) =>
      faults.add({ on: 'shopPotentialLabel/findList', times: 1, refuse: '系统繁忙' }),
  });
  await screen.findByText('重试');
  await press('+');
  await type('自定义', '老邻居');
  await press('确定');
  expect(onChange.mock.lastCall[0]).toMatchObject([
    { label: '换新', select: true },
    { label: '老邻居', select: true },
  ]);
  await press('重试');
  await screen.findByText('新居');
  expect(screen.queryByText('重试')).not.toBeOnTheScreen();
});

test('UserLabels: shows a label once that was added before the others were loaded', async () => {
  await openScreen(() => <UserLabels id={501} />, {
    before: ({ faults }) => faults.add({ on: 'shopPotentialLabel/findList', delay: 1000 }),
  });
  await press('+');
  await type('自定义', '老邻居');
  await press('确定');
  await screen.findByText('新居');
  expect(screen.getAllByText('老邻居')).toHaveLength(1);
});

test('UserSources: a second tap removes the choice', async () => {
  const onChange = jest.fn();
  await openScreen(() => {
    const [source, setSource] = useState<{ id: string | number; source: string }>();
    const change = (next?: typeof source) => {
      onChange(next?.source);
      setSource(next);
    };
    return <UserSources id={501} data={source} onChange={change} />;
  });
  await screen.findByText('自然到访');
  for (const name of ['自然到访', '老客户介绍', '老客户介绍']) await press(name);
  expect(onChange.mock.calls.flat()).toEqual(['自然到访', '老客户介绍', undefined]);
});
