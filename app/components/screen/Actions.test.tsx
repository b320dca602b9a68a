/*
 * Tests how action buttons behave when a request is refused or its result stays unknown, on real
 * detail and list screens. `open` shows an order and returns the log of sent changes with a
 * function that settles the pending request. A refusal leaves a popup open for another try; an
 * unknown result closes it, shows a notice and makes the next try of that action ask first. Both
 * reload the record.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { Text } from '../../core/controls/Text';
import { NavigationService } from '../../core/NavigationService';
import { prompt } from '../../core/popups/prompt';
import { BackendRefusal, NoAnswer } from '../../core/request';
import { type Action, Actions } from './Actions';
import { askForm } from './askForm';
import { DetailScreen } from './DetailScreen';
import { ListScreen } from './ListScreen';

interface Order {
  id: number;
  state: string;
}
/**
 * Decides how the request is started: directly, or as the `send` of a popup. The same test can
 * then cover each way.
 */
type RejectVariant = (reject: () => Promise<unknown>) => unknown;

/** Opens an order that can be approved or rejected. Requests are answered when `answer` is called. */
async function open(id: number, rejectWith: RejectVariant = reject => reject()) {
  // Plays the backend's record. `load` returns a copy, so a changed state appears on the screen
  // only after a reload.
  const order: Order = { id, state: '待审核' };
  const sent: string[] = [];
  let answer = (_failure?: Error, _done?: boolean) => {};
  const decide = (state: string) => () => {
    sent.push(state);
    return new Promise<void>((resolve, reject) => {
      // `done` says whether the change took effect, apart from what the app is told. `answer()`
      // applies it and resolves, `answer(failure)` only rejects, and `answer(failure, true)`
      // applies it and still rejects.
      answer = (failure, done = !failure) => {
        if (done) order.state = state;
        failure ? reject(failure) : resolve();
      };
    });
  };
  // Once the order is decided, a reload removes both buttons.
  const isPending = ({ state }: Order) => state === '待审核';
  const actions: Action<Order>[] = [
    { label: '查看', run: () => sent.push('seen') },
    { label: '驳回', when: isPending, send: () => rejectWith(decide('已驳回')) },
    { label: '通过', when: isPending, send: decide('已通过'), done: '审核成功' },
  ];
  await openScreen(() => (
    <DetailScreen title="订单" load={async () => ({ ...order })} actions={actions}>
      {({ state }) => <Text>{state}</Text>}
    </DetailScreen>
  ));
  await screen.findByText('驳回');
  return {
    sent,
    // Looks up the variable on each call, because each request replaces it. Returning `answer`
    // itself would hand out the initial function, which does nothing.
    answer: (failure?: Error, done?: boolean) => act(async () => answer(failure, done)),
  };
}

const popups: Record<string, RejectVariant> = {
  prompt: async reject =>
    !!(await prompt('驳回订单', { accessibilityLabel: '原因', send: reject })),
  askForm: async reject =>
    !!(await askForm('驳回订单', {
      fields: [{ kind: 'text', label: '原因', key: 'reason' }],
      initial: { reason: '' },
      send: reject,
    })),
};
const variants: [string, RejectVariant, boolean][] = [
  ['no popup', reject => reject(), false],
  ...Object.entries(popups).map(([name, rejectWith]): [string, RejectVariant, boolean] => [
    name,
    rejectWith,
    true,
  ]),
];

test.each(variants)(
  'Actions (%s): keep the typed text after a refusal, and reload after an unknown result',
  async (name, rejectWith, asks) => {
    // The index gives each variant its own order: 0 to 2 here, 40 to 42 in the next test. None
    // starts with a result left unknown by another.
    const { sent, answer } = await open(
      variants.findIndex(([other]) => other === name),
      rejectWith,
    );
    await press('驳回');
    if (asks) {
      await type('原因', '破损');
      await press('确定');
    }
    await answer(new BackendRefusal('系统繁忙'));
    await screen.findByText('系统繁忙');
    if (asks) expect(screen.getByDisplayValue('破损')).toBeTruthy();

    // Sent without a question, because a refusal is a known result.
    await press(asks ? '确定' : '驳回');
    // The rejection took effect although no answer came, so only the reload can show it.
    await answer(new NoAnswer(), true);
    await screen.findByText('操作结果未知，请以刷新后的状态为准');
    expect(screen.queryByDisplayValue('破损')).not.toBeOnTheScreen();
    await press('知道了');
    await screen.findByText('已驳回');
    expect(screen.queryByText('通过')).not.toBeOnTheScreen();
    expect(sent).toEqual(['已驳回', '已驳回']);
  },
);

test.each(variants)(
  'Actions (%s): reload the record after a refusal',
  async (name, rejectWith, asks) => {
    const { answer } = await open(40 + variants.findIndex(([other]) => other === name), rejectWith);
    await press('驳回');
    if (asks) await press('确定');
    // The order has changed in spite of the refusal, as if it had been handled elsewhere.
    await answer(new BackendRefusal('订单已处理'), true);
    await screen.findByText('订单已处理');
    if (asks) await press('取消');
    await screen.findByText('已驳回');
  },
);

test('Actions: send one change at a time, and ask before repeating one with an unknown result', async () => {
  const { sent, answer } = await open(10);
  await press('通过');
  // Sends nothing, because the approval is still unanswered. The next action has `run` instead of
  // `send` and isn't held back.
  await press('驳回');
  await press('查看');
  expect(sent).toEqual(['已通过', 'seen']);
  // The order stays pending, so its button is still there for the second try.
  await answer(new NoAnswer());
  await press('知道了');
  await press('通过');
  await screen.findByText('上次“通过”的结果未知，仍要再试一次吗？');
  await press('取消');
  expect(sent).toHaveLength(2);
  await press('通过');
  await press('确定');
  await answer();
  await screen.findByText('审核成功');
  await screen.findByText('已通过');
  expect(sent).toHaveLength(3);
});

test('Actions: ask before repeating a change, even if the text of its button has changed', async () => {
  const send = jest.fn().mockRejectedValue(new NoAnswer());
  // Counts up each time the screen function runs, so the button's text can change while its label,
  // which the question quotes, stays the same.
  let minute = 30;
  await openScreen(() => (
    <DetailScreen
      title="打卡"
      load={async () => ({ id: 31 })}
      actions={[{ label: '签到', buttonText: `签到(09:${minute++})`, send }]}
    >
      {() => null}
    </DetailScreen>
  ));
  await press(/^签到/);
  await press('知道了');
  await press(/^签到/);
  await screen.findByText('上次“签到”的结果未知，仍要再试一次吗？');
  await press('取消');
  expect(send).toHaveBeenCalledTimes(1);
});

test('Actions: leave a page after an unknown result, but reload a list', async () => {
  // Replaced so that leaving is only counted and the test stays on its screen.
  const back = jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});
  const send = async () => {
    throw new NoAnswer();
  };
  const of: Action<{ id: number }>[] = [{ label: '通过', send, leavesPage: true }];
  const load = jest.fn(async () => ({ list: [{ id: 31 }], totalPage: 1 }));
  await openScreen(() => (
    <ListScreen
      title="待办"
      empty="暂无数据"
      load={load}
      row={row => <Actions of={of} row={row} />}
    />
  ));
  await press('通过');
  await press('知道了');
  // The first call opens the list, the second is the reload.
  await waitFor(() => expect(load).toHaveBeenCalledTimes(2));
  expect(back).not.toHaveBeenCalled();
  screen.unmount();

  // Uses another id, because approving 31 already has an unknown result and would ask first.
  await openScreen(() => (
    <DetailScreen title="待办" load={async () => ({ id: 32 })} actions={of}>
      {() => null}
    </DetailScreen>
  ));
  await press('通过');
  await press('知道了');
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
});
