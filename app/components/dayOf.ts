import { type DateInput, toDate } from './calendar/dates';

/** The day of something, however its back end writes it; nothing where it has none. */
export const dayOf = (date?: DateInput | null, format = 'YYYY-MM-DD') =>
  toDate(date)?.format(format) ?? '';

/** The same to the second. */
export const momentOf = (date?: DateInput | null) => dayOf(date, 'YYYY-MM-DD HH:mm:ss');
