import dayjs, { type Dayjs } from 'dayjs';
import { dateRange } from '../../ComponentLibrary';

const recentPeriod = (name: string, amount: number, unit: 'week' | 'month') => ({
  name,
  start: dayjs().subtract(amount, unit),
  end: dayjs(),
});

/** Filter by date of entry. Without an end, the period lasts until today. */
export const entryPeriod = dateRange('录入时间', 'inCreatedDate', undefined, {
  toTerms: ({ start, end = dayjs() }: { start?: Dayjs; end?: Dayjs } = {}) => ({
    inCreatedDate: start ? `${start.format('YYYY-MM-DD')}_${end.format('YYYY-MM-DD')}` : '',
  }),
  calendar: () => ({
    named: [
      recentPeriod('最近一周', 1, 'week'),
      recentPeriod('最近一个月', 1, 'month'),
      recentPeriod('最近三个月', 3, 'month'),
      recentPeriod('最近六个月', 6, 'month'),
    ],
  }),
});
