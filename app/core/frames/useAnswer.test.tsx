import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { openScreen } from '../../../test/openScreen';
import { AppStorage } from '../AppStorage';
import { useAnswer } from './useAnswer';

test('useAnswer: shows the cached answer until there is a new one, but never for another key', async () => {
  await AppStorage.setStore('kept', { key: 'me', value: 'of yesterday' });
  const answers = [
    () => new Promise<string>(done => setTimeout(done, 300, 'of today')),
    () => Promise.reject(new Error()),
    () => new Promise<string>(() => {}),
  ];
  let load = async () => {};
  let changeUser = (_: string) => {};
  await openScreen(() => {
    const [user, setUser] = useState('me');
    const fresh = useAnswer(user, async () => answers.shift()?.(), {
      reloadOnShow: true,
      cacheKey: 'kept',
    });
    load = fresh.reload;
    changeUser = setUser;
    return <Text>{`${user}: ${fresh.value}`}</Text>;
  });
  expect(await screen.findByText('me: of yesterday')).toBeOnTheScreen();
  expect(await screen.findByText('me: of today')).toBeOnTheScreen();
  await act(load);
  expect(screen.getByText('me: of today')).toBeOnTheScreen();
  expect(await AppStorage.getStore('kept')).toEqual({ key: 'me', value: 'of today' });
  act(() => changeUser('you'));
  expect(screen.getByText('you: undefined')).toBeOnTheScreen();
});

test('useAnswer: loads again after a failure when the page is shown next', async () => {
  const answers = ['忙', 'another page', 'at last'];
  const load = jest.fn(async () => {
    await new Promise(done => setTimeout(done, 20));
    const answer = answers.shift();
    if (answer === '忙') throw new Error(answer);
    return answer;
  });
  const { navigation } = await openScreen(() => {
    const { value, failure } = useAnswer('me', load);
    return <Text>{value ?? failure}</Text>;
  });
  expect(await screen.findByText('忙')).toBeOnTheScreen();
  const leaveAndReturn = async () => {
    act(() => navigation.dispatch(StackActions.push('screen')));
    await screen.findByText('another page');
    act(() => navigation.goBack());
  };
  await leaveAndReturn();
  expect(await screen.findByText('at last')).toBeOnTheScreen();
  answers.push('another page');
  await leaveAndReturn();
  expect(screen.getByText('at last')).toBeOnTheScreen();
  expect(load).toHaveBeenCalledTimes(4);
});

test('useAnswer: keeps the answer when the key changes back before another one is answered', async () => {
  let become = (_: string) => {};
  let settled = async (): Promise<string | undefined> => '';
  let finish = (_: string) => {};
  await openScreen(() => {
    const [key, setKey] = useState('all');
    const answer = useAnswer(key, () =>
      key === 'all' ? Promise.resolve('all rows') : new Promise<string>(done => (finish = done)),
    );
    become = setKey;
    settled = answer.settled;
    return <Text>{answer.value ?? 'loading'}</Text>;
  });
  await screen.findByText('all rows');
  act(() => become('some'));
  act(() => become('all'));
  await act(async () => finish('some rows'));
  expect(screen.getByText('all rows')).toBeOnTheScreen();
  expect(await settled()).toBe('all rows');
});
