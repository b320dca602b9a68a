import { useEffect } from 'react';
import { follow } from '../../platform/browserHistory';
import { usePopup } from './uppermost';

/** While nothing is above it, the browser's back button calls this instead of leaving the page. */
export function useBack(onBack?: () => void) {
  const popup = usePopup(onBack);
  useEffect(follow, []);
  return popup;
}
