import { act, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Text } from 'react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { usePeriod } from './usePeriod';

function Shown() {
  const { chosen, period } = usePeriod({ selectType: 1 });
  return <Text onPress={() => chosen.setSelectDate('2026-02')}>{period}</Text>;
}

test('figures are of the newest month on each day, until the user asks for another', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  jest.useFakeTimers({ advanceTimers: true, now: new Date(2026, 4, 31, 20) });
  await openScreen(Shown);
  expect(screen.getByText('2026-05')).toBeTruthy();

  /** The phone lay there, and is taken up again on this day. */
  async function wake(month: number, day: number) {
    jest.setSystemTime(new Date(2026, month - 1, day, 8));
    const told = listen.mock.calls.map(([, tell]) => tell as (state: AppStateStatus) => void);
    await act(async () => {
      for (const state of ['background', 'active'] as const) for (const tell of told) tell(state);
    });
  }
  await wake(6, 2);
  await press('2026-06');
  await wake(7, 5);
  expect(screen.getByText('2026-02')).toBeTruthy();
});
