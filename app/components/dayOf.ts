import dayjs from 'dayjs';

/** The day of something, however its back end writes it; nothing where it has none. */
export function dayOf(date?: string | number, format = 'YYYY-MM-DD') {
  const day = dayjs(date);
  return date && day.isValid() ? day.format(format) : '';
}
