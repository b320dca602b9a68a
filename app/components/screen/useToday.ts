import dayjs from 'dayjs';
import { useState } from 'react';
import { useOnChange } from '../../core/frames/useOnChange';
import { onReturn } from '../../platform/appState';
import { useOnReturn } from './useOnReturn';

const day = () => dayjs().format('YYYY-MM-DD');

/** The day on which the page is looked at: on another one it is drawn anew when the user comes back. */
export function useToday(): string {
  const [today, setToday] = useState(day);
  const look = () => setToday(day());
  useOnReturn(look);
  useOnChange([], () => onReturn(look));
  return today;
}
