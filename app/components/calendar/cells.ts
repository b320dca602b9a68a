import type { Dayjs } from 'dayjs';
import { allowed, type Limits, type Unit } from './dates';

export interface Cell {
  date: Dayjs;
  label: string;
  /** Belongs to the month before or after. */
  outside?: boolean;
  disabled: boolean;
}

const count = (length: number) => Array.from({ length }, (_, index) => index);

const decade = (anchor: Dayjs) => Math.floor(anchor.year() / 10) * 10;

function days(anchor: Dayjs): Dayjs[] {
  const first = anchor.startOf('month');
  const weeks = Math.ceil((first.day() + first.daysInMonth()) / 7);
  return count(weeks * 7).map(index => first.add(index - first.day(), 'day'));
}

/** What a page of the calendar shows: the weeks of a month, the months of a year, or twelve years. */
export function cells(type: Unit, anchor: Dayjs, limits: Limits = {}): Cell[] {
  const cell = (date: Dayjs, label: string): Cell => {
    const outside = type === 'day' && !date.isSame(anchor, 'month');
    return { date, label, outside, disabled: outside || !allowed(date, type, limits) };
  };
  if (type === 'day') return days(anchor).map(date => cell(date, String(date.date())));
  if (type === 'month') {
    return count(12).map(month => cell(anchor.month(month), `${month + 1}月`));
  }
  const first = decade(anchor);
  return count(12).map(index => cell(anchor.year(first + index), `${first + index}年`));
}

export function calendarTitle(type: Unit, anchor: Dayjs): string {
  const first = decade(anchor);
  return type === 'year' ? `${first}年-${first + 9}年` : anchor.format('YYYY年MM月');
}
