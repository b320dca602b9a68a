import dayjs, { type Dayjs } from 'dayjs';

/** Texts look like "2024-05-17", "2024-05" or "2024". */
export type DateInput = Dayjs | Date | string | number;

/** Returns undefined for an empty or invalid date. */
export function toDate(value?: DateInput | null): Dayjs | undefined {
  if (value === undefined || value === null || value === '') return undefined;
  // Small numbers are years. Other numbers are timestamps, which some back ends send as texts.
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

/** The limits themselves are allowed. */
export function isWithinLimits(date: Dayjs, unit: Unit, { min, max }: Limits): boolean {
  const [first, last] = [toDate(min), toDate(max)];
  return !(first && date.isBefore(first, unit)) && !(last && date.isAfter(last, unit));
}
