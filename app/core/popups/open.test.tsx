import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { Text } from '../controls/Text';
import { Toast } from '../kit';
import { useBack } from '../kit/useBack';
import { whileBusy } from '../kit/whileBusy';
import { NavigationService, navigator, type RouteName } from '../NavigationService';
import { askPage } from './askPage';
import { confirm, prompt } from './dialogs';
import { Mask } from './Mask';
import { open } from './open';

const move = (action: ReturnType<typeof StackActions.push | typeof StackActions.pop>) =>
  act(async () => navigator.dispatch(action));
const pages = () => navigator.getRootState()?.routes.length;
const backKey = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
const busy = () => screen.queryByLabelText('请稍候');

/** Asks a question above the current page. Returns the mock that gets the answer. */
async function ask<T>(question: () => Promise<T>) {
  const answered = jest.fn();
  await act(async () => void question().then(answered));
  return answered;
}

test('open: hides a popup under another page, and closes it with its own page', async () => {
  await openScreen(() => <Mask visible title="筛选" />);
  expect(screen.getByLabelText('筛选')).toBeOnTheScreen();
  await move(StackActions.push('screen'));
  const answered = await ask(() => prompt('原因', { accessibilityLabel: '必填' }));
  await type('必填', '破损');
  await move(StackActions.push('screen'));
  expect(screen.queryByLabelText('必填')).not.toBeOnTheScreen();
  expect(screen.getAllByLabelText('筛选')).toHaveLength(1);
  await move(StackActions.pop());
  expect(screen.getByLabelText('必填')).toHaveDisplayValue('破损');
  await move(StackActions.pop());
  expect(screen.queryByLabelText('必填')).not.toBeOnTheScreen();
  expect(answered.mock.calls).toEqual([[undefined]]);
});

test('open: closes a popup that fails to render', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const Broken = () => {
    throw new Error('no such field');
  };
  await openScreen(() => <Text>订单</Text>);
  const answers = [
    await ask(() => open(() => <Broken />)),
    await ask(() =>
      open(answer => (
        <Mask visible onClose={answer}>
          <Broken />
        </Mask>
      )),
    ),
  ];
  expect(answers.map(({ mock }) => mock.calls)).toEqual([[[undefined]], [[undefined]]]);
  expect(screen.getByText('订单')).toBeOnTheScreen();
  expect(screen.getByText('发生错误')).toBeOnTheScreen();
});

test('askPage: returns the value once the page is left', async () => {
  await openScreen(() => null);
  const same = 'screen' as RouteName;
  const answered = await ask(() => askPage(same));
  expect(pages()).toBe(2);
  (NavigationService.getParams().callBack as (value: string) => void)('仓库');
  expect(answered).not.toHaveBeenCalled();
  await move(StackActions.pop());
  const withoutValue = await ask(() => askPage(same));
  await move(StackActions.pop());
  expect([answered, withoutValue].map(({ mock }) => mock.calls)).toEqual([
    [['仓库']],
    [[undefined]],
  ]);
});

test('back key: closes the popup of the page in front, then leaves that page', async () => {
  await openScreen(() => null);
  const below = await ask(() => confirm('删除？'));
  await move(StackActions.push('screen'));
  const above = await ask(() => confirm('退出？'));
  await backKey();
  expect([above, below].map(({ mock }) => mock.calls)).toEqual([[[false]], []]);
  await backKey();
  expect(pages()).toBe(1);
  await backKey();
  expect(below).toHaveBeenCalledWith(false);
});

test('back key: closes a popup before a page handles it that was changed below the popup', async () => {
  let change = () => {};
  const askToLeave = jest.fn();
  const Guard = () => void useBack(askToLeave);
  function Form() {
    const [isChanged, setIsChanged] = useState(false);
    change = () => setIsChanged(true);
    return isChanged && <Guard />;
  }
  await openScreen(() => <Form />);
  const answered = await ask(() => confirm('删除？'));
  await act(async () => change());
  await backKey();
  expect(answered).toHaveBeenCalledWith(false);
  expect(askToLeave).not.toHaveBeenCalled();
  await backKey();
  expect(askToLeave).toHaveBeenCalled();
});

test('whileBusy: covers the page until the work is done, even after the back key', async () => {
  await openScreen(() => null);
  let finish = () => {};
  const answered = await ask(() => confirm('提交？'));
  await ask(() => whileBusy(new Promise<void>(done => (finish = done))));
  await act(async () => void Toast.fail('后台出错'));
  await act(async () => Toast.removeAll());
  await backKey();
  expect(busy()).toBeOnTheScreen();
  expect(answered).not.toHaveBeenCalled();
  await act(async () => finish());
  expect(busy()).not.toBeOnTheScreen();
  await press('确定');
  expect(answered).toHaveBeenCalledWith(true);
});
