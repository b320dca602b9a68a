import dayjs from 'dayjs';
import { useState } from 'react';
import { useToday } from '../../components/screen/useToday';
import type { PeriodProps } from './Period';

interface InitialPeriod {
  /** 1: a month, 2: a year. */
  selectType?: number;
  /** "2024-03" or "2024" */
  selectDate?: string;
}

/** Keeps a month and a year. `selectType` says which of them counts. */
export function usePeriod({ selectType: initialType = 2, selectDate: initialDate }: InitialPeriod) {
  // The newest figures are those of yesterday, so its month or year is the default.
  const yesterday = dayjs(useToday()).subtract(1, 'day');
  const [selectType, setSelectType] = useState(initialType);
  const [month, setMonth] = useState(initialType === 1 ? initialDate : undefined);
  const [year, setYear] = useState(initialType === 2 ? initialDate : undefined);
  const selectDate = month || yesterday.format('YYYY-MM');
  const selectYear = year || yesterday.format('YYYY');
  const chosenPeriod: PeriodProps = {
    selectType,
    setSelectType,
    selectDate,
    setSelectDate: setMonth,
    selectYear,
    setSelectYear: setYear,
  };
  return { chosen: chosenPeriod, yesterday, period: selectType === 1 ? selectDate : selectYear };
}
