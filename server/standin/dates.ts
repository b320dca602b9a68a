import dayjs from 'dayjs';

/** Dates count from today, so that the data never look old. */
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

/** Without the date library, which is too slow for the thousands of dates in a world's past. */
const written = (at: number) => new Date(at).toISOString().slice(0, 19).replace('T', ' ');

/** The time in a world, or some hours later. */
export function time({ ahead }: Timed, later = 0) {
  const at = Date.now() + (ahead + later) * hour;
  return written(at - new Date(at).getTimezoneOffset() * 60_000);
}

export const hoursSince = ({ ahead }: Timed, moment: string) =>
  ahead + (Date.now() - Date.parse(moment.replace(' ', 'T'))) / hour;

/** The moment some hours after another one. */
export const after = (moment: string, hours: number) =>
  hours ? written(Date.parse(`${moment.replace(' ', 'T')}Z`) + hours * hour) : moment;
