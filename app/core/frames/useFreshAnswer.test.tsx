import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { openScreen } from '../../../test/openScreen';
import { AppStorage } from '../AppStorage';
import { useFreshAnswer } from './useFreshAnswer';

test('what was kept shows at once, is replaced, survives a failure, and is never shown to others', async () => {
  await AppStorage.setStore('kept', { key: 'me', value: 'of yesterday' });
  const answers = [
    () => new Promise<string>(done => setTimeout(done, 300, 'of today')),
    () => Promise.reject(new Error()),
    () => new Promise<string>(() => {}),
  ];
  let load = async () => {};
  let become = (_: string) => {};
  await openScreen(() => {
    const [who, setWho] = useState('me');
    const fresh = useFreshAnswer(who, async () => answers.shift()?.(), { kept: 'kept' });
    load = fresh.load;
    become = setWho;
    return <Text>{`${who}: ${fresh.value}`}</Text>;
  });
  expect(await screen.findByText('me: of yesterday')).toBeOnTheScreen();
  expect(await screen.findByText('me: of today')).toBeOnTheScreen();
  await act(load);
  expect(screen.getByText('me: of today')).toBeOnTheScreen();
  expect(await AppStorage.getStore('kept')).toEqual({ key: 'me', value: 'of today' });
  act(() => become('you'));
  expect(screen.getByText('you: undefined')).toBeOnTheScreen();
});
