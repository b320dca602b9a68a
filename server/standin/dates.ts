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

/** Whether a moment lies within some days, as far as they are given. */
export const isWithin = (moment: string, from?: string, to?: string) =>
  (!from || moment.slice(0, 10) >= from) && (!to || moment.slice(0, 10) <= to);

/** Whether what lasts from one day until another is to come, runs, or is over. */
export function phaseOf({ from, until }: { from: string; until: string }) {
  const today = day();
  if (today < from) return 'coming';
  return today <= until ? 'running' : 'over';
}

/** What has a time of its own: hours before or after the real one. */
interface Timed {
  ahead: number;
}

const hour = 3_600_000;

/** Without the library of dates: a world's past takes thousands of them. */
const written = (at: number) => new Date(at).toISOString().slice(0, 19).replace('T', ' ');

/** The time in a world, some hours later if need be. */
export function time({ ahead }: Timed, later = 0) {
  const at = Date.now() + (ahead + later) * hour;
  return written(at - new Date(at).getTimezoneOffset() * 60_000);
}

export const hoursSince = ({ ahead }: Timed, moment: string) =>
  ahead + (Date.now() - Date.parse(moment.replace(' ', 'T'))) / hour;

/** The moment some hours after another one. */
export const after = (moment: string, hours: number) =>
  hours ? written(Date.parse(`${moment.replace(' ', 'T')}Z`) + hours * hour) : moment;
