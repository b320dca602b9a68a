import dayjs from 'dayjs';
import { dateRange } from '../../ComponentLibrary';

export const yesterday = () => dayjs().subtract(1, 'day');

/** Reports are updated at night, so they end with yesterday. */
export const updateNote = (format = 'YYYY-MM-DD') => `数据更新至${yesterday().format(format)}`;

/** A period of at most one year, which ends yesterday or earlier. Default: the last 30 days. */
export const reportPeriod = (from: string, to?: string) =>
  dateRange('选择时间', from, to, {
    initial: () => ({ start: dayjs().subtract(30, 'day'), end: yesterday() }),
    calendar: () => ({
      max: yesterday(),
      refuse: ({ start, end }) =>
        end.isAfter(start.add(1, 'year'), 'day') ? '最多选择一年' : undefined,
    }),
  });
