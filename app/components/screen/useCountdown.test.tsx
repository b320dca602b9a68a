import { StackActions, useRoute } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { Text } from '../../core/controls';
import { navigator } from '../../core/NavigationService';
import { useCountdown } from './useCountdown';

const passSeconds = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
const move = (action: ReturnType<typeof StackActions.push | typeof StackActions.pop>) =>
  act(async () => navigator.dispatch(action));

test('useCountdown: pauses its timer under another page, but stays correct', async () => {
  const rendered = jest.fn();
  let startTime = 0;
  function Countdown() {
    const { left } = useCountdown(60);
    startTime ||= Date.now();
    rendered(left);
    return <Text>{left}</Text>;
  }
  await openScreen(() => !useRoute().params && <Countdown />);
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  // Ignores the time that the page took to open.
  jest.setSystemTime(startTime);
  await move(StackActions.push('screen', { above: true }));
  rendered.mockClear();
  await passSeconds(10);
  expect(rendered).not.toHaveBeenCalled();
  await move(StackActions.pop());
  expect(screen.getByText('50')).toBeOnTheScreen();
  await passSeconds(49);
  expect(screen.getByText('1')).toBeOnTheScreen();
  // Setting back the phone's clock must not extend the countdown.
  jest.setSystemTime(startTime - 600_000);
  await passSeconds(1);
  expect(screen.getByText('0')).toBeOnTheScreen();
  jest.useRealTimers();
});
