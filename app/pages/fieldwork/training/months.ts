import dayjs from 'dayjs';

export const thisMonth = () => dayjs().format('YYYY-MM');

/** The twelve months of this year. */
export const months = (format: string) =>
  Array.from({ length: 12 }, (_, at) => {
    const month = dayjs().startOf('year').add(at, 'month');
    return { key: month.format('YYYY-MM'), name: month.format(format) };
  });
