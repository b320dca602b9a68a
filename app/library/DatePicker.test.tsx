/*
 * Picks a month that is still in the future under a fixed clock, expects a notice instead of an
 * answer, then moves the clock into that month.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from '../core/kit/Provider';
import { DatePicker } from './DatePicker';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 31, 12) }));

function press(text: string) {
  act(() => jest.advanceTimersByTime(200));
  fireEvent.press(screen.getByText(text));
}

test('DatePicker: refuses future months', () => {
  const onComfig = jest.fn();
  render(<DatePicker visible dataObj="2026-05" onComfig={onComfig} onCancel={() => {}} />, {
    wrapper: Provider,
  });
  press('06月');
  press('确认');
  expect(screen.getByText('当月没有记录，请重新选择日期')).toBeTruthy();
  expect(onComfig).not.toHaveBeenCalled();
  press('确定');
  // The choice survives the refusal, and each confirmation reads the clock anew.
  jest.setSystemTime(new Date(2026, 5, 1, 12));
  press('确认');
  expect(onComfig).toHaveBeenCalledWith('2026-06');
});
