import dayjs from 'dayjs';

/** Dates are relative to today, so that the data never look old. */
export const daysAgo = (days: number, hour = 9) =>
  dayjs()
    .subtract(days, 'day')
    .hour(hour)
    .minute((days * 17) % 60)
    .second(0);

export const stamp = (time = dayjs()) => time.format('YYYY-MM-DD HH:mm:ss');
export const day = (time = dayjs()) => time.format('YYYY-MM-DD');

/** Whether a moment is within a period, which may have no beginning or end. */
export const isWithin = (moment: string, from?: string, to?: string) =>
  (!from || moment.slice(0, 10) >= from) && (!to || moment.slice(0, 10) <= to);

/** Whether a period is still to come, running or over. */
export function phaseOf({ from, until }: { from: string; until: string }) {
  const today = day();
  if (today < from) return 'coming';
  return today <= until ? 'running' : 'over';
}

/** A world's clock: hours before or after the real time. */
interface Timed {
  ahead: number;
}

const hour = 3_600_000;

/** Doesn't use the date library, which is too slow for the thousands of dates in a world's history. */
const format = (milliseconds: number) =>
  new Date(milliseconds).toISOString().slice(0, 19).replace('T', ' ');

/** The time in a world, or some hours later. */
export function timeIn({ ahead }: Timed, later = 0) {
  const milliseconds = Date.now() + (ahead + later) * hour;
  return format(milliseconds - new Date(milliseconds).getTimezoneOffset() * 60_000);
}

export const hoursSince = ({ ahead }: Timed, moment: string) =>
  ahead + (Date.now() - Date.parse(moment.replace(' ', 'T'))) / hour;

export const hoursAfter = (moment: string, hours: number) =>
  hours ? format(Date.parse(`${moment.replace(' ', 'T')}Z`) + hours * hour) : moment;
