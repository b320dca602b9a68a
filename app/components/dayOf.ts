import { type DateInput, toDate } from './calendar/dates';

/** The day of something, however its back end writes it; nothing where it has none. */
export const dayOf = (date?: DateInput | null, format = 'YYYY-MM-DD') =>
  toDate(date)?.format(format) ?? '';

/** The same to the second. */
export const momentOf = (date?: DateInput | null) => dayOf(date, 'YYYY-MM-DD HH:mm:ss');

/** "2024-05-01 ~ 2024-05-31", as it was written; nothing where neither day is known. */
export const spanOf = (from = '', until = '', mark = ' ~ ') =>
  from || until ? from + mark + until : '';
