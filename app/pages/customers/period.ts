import dayjs, { type Dayjs } from 'dayjs';
import { dateRange } from '../../ComponentLibrary';

const lately = (name: string, amount: number, unit: 'week' | 'month') => ({
  name,
  start: dayjs().subtract(amount, unit),
  end: dayjs(),
});

/** When somebody was written down; until today where no end was chosen. */
export const entryPeriod = dateRange('录入时间', 'inCreatedDate', undefined, {
  write: ({ start, end = dayjs() }: { start?: Dayjs; end?: Dayjs } = {}) => ({
    inCreatedDate: start ? `${start.format('YYYY-MM-DD')}_${end.format('YYYY-MM-DD')}` : '',
  }),
  calendar: () => ({
    named: [
      lately('最近一周', 1, 'week'),
      lately('最近一个月', 1, 'month'),
      lately('最近三个月', 3, 'month'),
      lately('最近六个月', 6, 'month'),
    ],
  }),
});
