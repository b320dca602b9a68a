import { useState } from 'react';
import { useOnChange } from '../../core/frames/useOnChange';
import { onReturn } from '../../platform/appState';
import { today } from '../dayOf';
import { useOnReturn } from './useOnReturn';

/** Today's date. If it has changed when the user comes back, the page is rendered again. */
export function useToday(): string {
  const [day, setDay] = useState(today);
  const update = () => setDay(today());
  useOnReturn(update);
  useOnChange([], () => onReturn(update));
  return day;
}
