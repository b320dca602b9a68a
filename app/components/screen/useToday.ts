import dayjs from 'dayjs';
import { useState } from 'react';
import { useOnChange } from '../../core/frames/useOnChange';
import { onReturn } from '../../platform/appState';
import { useOnReturn } from './useOnReturn';

const currentDay = () => dayjs().format('YYYY-MM-DD');

/** Today's date. If it has changed when the user comes back, the page is rendered again. */
export function useToday(): string {
  const [today, setToday] = useState(currentDay);
  const update = () => setToday(currentDay());
  useOnReturn(update);
  useOnChange([], () => onReturn(update));
  return today;
}
