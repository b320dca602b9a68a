import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs, { type Dayjs } from 'dayjs';
import { Text } from 'react-native';
import { Provider } from '../../core/kit/Provider';
import { CalendarModal } from './CalendarModal';
import { pickDate, pickRange } from './pickDate';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 31, 12) }));

function press(name: string, by: 'text' | 'label' = 'text') {
  act(() => jest.advanceTimersByTime(200));
  fireEvent.press(by === 'text' ? screen.getByText(name) : screen.getByLabelText(name));
}

test('CalendarModal: reports undefined and closes when the date is cleared', () => {
  const onChange = jest.fn();
  const field = (canEdit: number) => (
    <CalendarModal defaultDate="2024-05-17" canEdit={canEdit} onChange={onChange} showClearButton>
      <Text>日期</Text>
    </CalendarModal>
  );
  const { rerender } = render(field(0), { wrapper: Provider });
  press('日期');
  expect(screen.queryByText('清空')).not.toBeOnTheScreen();
  rerender(field(1));
  press('日期');
  press('清空');
  expect(onChange).toHaveBeenCalledWith(undefined);
  expect(screen.queryByText('清空')).not.toBeOnTheScreen();
});

test('pickDate, pickRange: resolve with the chosen dates', async () => {
  render(<Text>页面</Text>, { wrapper: Provider });
  const ask = async <T,>(openPicker: () => Promise<T>, ...taps: string[]) => {
    let answer: Promise<T> | undefined;
    act(() => {
      answer = openPicker();
    });
    for (const tap of taps) press(tap, 'label');
    return answer;
  };
  const day = await ask(() => pickDate({ value: '2024-05-17' }), '2024年5月20日');
  expect(day?.format('YYYY-MM-DD')).toBe('2024-05-20');
  const earliest = await ask(() => pickDate({ min: '2026-07-03' }), '2026年7月3日');
  expect(earliest?.format('YYYY-MM-DD')).toBe('2026-07-03');
  const year = await ask(() => pickDate({ type: 'year' }), '2021年');
  expect(year?.year()).toBe(2021);

  const range = ask(() => pickRange({ max: '2026-05-31' }), '2026年5月20日', '2026年5月4日');
  press('确定');
  const { start, end } = (await range) ?? {};
  expect([start?.date(), end?.date()]).toEqual([4, 20]);

  const may = { name: '本月', start: dayjs('2026-05-01'), end: dayjs('2026-05-31') };
  const refuse = ({ start }: { start: Dayjs }) =>
    start.date() === 4 ? '不能从4日开始' : undefined;
  const namedRange = ask(
    () => pickRange({ named: [may], refuse }),
    '2026年5月20日',
    '2026年5月4日',
  );
  press('确定');
  expect(screen.getByText('不能从4日开始')).toBeTruthy();
  press('本月');
  expect(await namedRange).toMatchObject(may);
});
