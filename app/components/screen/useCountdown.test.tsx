import { StackActions, useRoute } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { Text } from '../../core/controls';
import { navigator } from '../../core/NavigationService';
import { useCountdown } from './useCountdown';

const later = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
const move = (to: ReturnType<typeof StackActions.push | typeof StackActions.pop>) =>
  act(async () => navigator.dispatch(to));

test('a countdown rests under another page, and is right as soon as its page is back', async () => {
  const told = jest.fn();
  let begun = 0;
  function Countdown() {
    const { left } = useCountdown(60);
    begun ||= Date.now();
    told(left);
    return <Text>{left}</Text>;
  }
  await openScreen(() => !useRoute().params && <Countdown />);
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  // However long the page took to open.
  jest.setSystemTime(begun);
  await move(StackActions.push('screen', { above: true }));
  told.mockClear();
  await later(10);
  expect(told).not.toHaveBeenCalled();
  await move(StackActions.pop());
  expect(screen.getByText('50')).toBeOnTheScreen();
  await later(49);
  expect(screen.getByText('1')).toBeOnTheScreen();
  // Nobody waits longer because the phone's clock was put right.
  jest.setSystemTime(begun - 600_000);
  await later(1);
  expect(screen.getByText('0')).toBeOnTheScreen();
  jest.useRealTimers();
});
