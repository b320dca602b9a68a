import { act, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Text } from 'react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { usePeriod } from './usePeriod';

function TestPage() {
  const { chosen, period } = usePeriod({ selectType: 1 });
  return <Text onPress={() => chosen.setSelectDate('2026-02')}>{period}</Text>;
}

test('usePeriod: follows the calendar until the user chooses a month', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  jest.useFakeTimers({ advanceTimers: true, now: new Date(2026, 4, 31, 20) });
  await openScreen(TestPage);
  expect(screen.getByText('2026-05')).toBeTruthy();

  /** Sets the date, and brings the app back to the front. */
  async function wake(month: number, day: number) {
    jest.setSystemTime(new Date(2026, month - 1, day, 8));
    const listeners = listen.mock.calls.map(
      ([, listener]) => listener as (state: AppStateStatus) => void,
    );
    await act(async () => {
      for (const state of ['background', 'active'] as const)
        for (const listener of listeners) listener(state);
    });
  }
  await wake(6, 2);
  await press('2026-06');
  await wake(7, 5);
  expect(screen.getByText('2026-02')).toBeTruthy();
});
