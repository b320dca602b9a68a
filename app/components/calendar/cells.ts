import type { Dayjs } from 'dayjs';
import { isWithinLimits, type Limits, type Unit } from './dates';

export interface Cell {
  date: Dayjs;
  label: string;
  /** Belongs to the month before or after. */
  outside?: boolean;
  disabled: boolean;
}

const indexes = (length: number) => Array.from({ length }, (_, index) => index);

const decadeStart = (anchor: Dayjs) => Math.floor(anchor.year() / 10) * 10;

function daysOnPage(anchor: Dayjs): Dayjs[] {
  const first = anchor.startOf('month');
  const weeks = Math.ceil((first.day() + first.daysInMonth()) / 7);
  return indexes(weeks * 7).map(index => first.add(index - first.day(), 'day'));
}

/** The cells of a calendar page: the weeks of a month, the months of a year, or twelve years. */
export function cells(type: Unit, anchor: Dayjs, limits: Limits = {}): Cell[] {
  const cell = (date: Dayjs, label: string): Cell => {
    const outside = type === 'day' && !date.isSame(anchor, 'month');
    return { date, label, outside, disabled: outside || !isWithinLimits(date, type, limits) };
  };
  if (type === 'day') return daysOnPage(anchor).map(date => cell(date, String(date.date())));
  if (type === 'month') {
    return indexes(12).map(month => cell(anchor.month(month), `${month + 1}月`));
  }
  const first = decadeStart(anchor);
  return indexes(12).map(index => cell(anchor.year(first + index), `${first + index}年`));
}

export function calendarTitle(type: Unit, anchor: Dayjs): string {
  const first = decadeStart(anchor);
  return type === 'year' ? `${first}年-${first + 9}年` : anchor.format('YYYY年MM月');
}
