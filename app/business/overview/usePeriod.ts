import dayjs from 'dayjs';
import { useState } from 'react';
import { useToday } from '../../components/screen/useToday';
import type { PeriodProps } from './Period';

interface Begin {
  /** 1: a month, 2: a year. */
  selectType?: number;
  /** "2024-03" or "2024" */
  selectDate?: string;
}

/** A month and a year, of which one counts. The other waits until the user comes back to it. */
export function usePeriod({ selectType: type = 2, selectDate: begin }: Begin) {
  // The newest figures are yesterday's, and show until the user asks for others.
  const yesterday = dayjs(useToday()).subtract(1, 'day');
  const [selectType, setSelectType] = useState(type);
  const [month, setSelectDate] = useState(type === 1 ? begin : undefined);
  const [year, setSelectYear] = useState(type === 2 ? begin : undefined);
  const selectDate = month || yesterday.format('YYYY-MM');
  const selectYear = year || yesterday.format('YYYY');
  const chosen: PeriodProps = {
    selectType,
    setSelectType,
    selectDate,
    setSelectDate,
    selectYear,
    setSelectYear,
  };
  return { chosen, yesterday, period: selectType === 1 ? selectDate : selectYear };
}
