import dayjs from 'dayjs';

/** The world is always as old as the day on which it is looked at. */
export const daysAgo = (days: number, hour = 9) =>
  dayjs()
    .subtract(days, 'day')
    .hour(hour)
    .minute((days * 17) % 60)
    .second(0);

export const stamp = (time = dayjs()) => time.format('YYYY-MM-DD HH:mm:ss');
export const day = (time = dayjs()) => time.format('YYYY-MM-DD');
