import dayjs, { type Dayjs } from 'dayjs';

/** Everything that screens hand over as a date; texts as "2024-05-17", "2024-05" or "2024". */
export type DateInput = Dayjs | Date | string | number;

/** Nothing for an empty or unreadable date. */
export function toDate(value?: DateInput | null): Dayjs | undefined {
  if (value === undefined || value === null || value === '') return undefined;
  // The calendar reports years as numbers; other numbers are times, which some back ends write as texts.
  const isYear = typeof value === 'number' && value < 10_000;
  const isTime = typeof value === 'string' && /^\d{13}$/.test(value);
  const date = dayjs(isYear ? String(value) : isTime ? Number(value) : value);
  return date.isValid() ? date : undefined;
}

export type Unit = 'day' | 'month' | 'year';

export interface Limits {
  min?: DateInput | null;
  max?: DateInput | null;
}

/** Both limits count as allowed. */
export function allowed(date: Dayjs, unit: Unit, { min, max }: Limits): boolean {
  const [first, last] = [toDate(min), toDate(max)];
  return !(first && date.isBefore(first, unit)) && !(last && date.isAfter(last, unit));
}
