/*
 * Gives months by the device's clock, with keys like "2024-03" that both functions write alike.
 */
import dayjs from 'dayjs';

export const thisMonth = () => dayjs().format('YYYY-MM');

/** The twelve months of this year. */
export const months = (format: string) =>
  Array.from({ length: 12 }, (_, index) => {
    const month = dayjs().startOf('year').add(index, 'month');
    return { key: month.format('YYYY-MM'), name: month.format(format) };
  });
