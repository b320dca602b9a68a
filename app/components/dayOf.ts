import dayjs from 'dayjs';
import { type DateInput, toDate } from './calendar/dates';

/** Formats a date from any back end. Returns "" without a date. */
export const dayOf = (date?: DateInput | null, format = 'YYYY-MM-DD') =>
  toDate(date)?.format(format) ?? '';

export const momentOf = (date?: DateInput | null) => dayOf(date, 'YYYY-MM-DD HH:mm:ss');

/** Joins two dates: "2024-05-01 ~ 2024-05-31". Returns "" without any date. */
export const spanOf = (from = '', to = '', separator = ' ~ ') =>
  from || to ? from + separator + to : '';

/** Today's date: "2024-05-01". */
export const today = () => dayjs().format('YYYY-MM-DD');
