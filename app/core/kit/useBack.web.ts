import { useEffect } from 'react';
import { follow } from '../../platform/browserHistory';
import { usePopup } from './uppermost';

/** The browser's back means this, for as long as nothing stands above it, and not the page. */
export function useBack(onBack?: () => void) {
  const popup = usePopup(onBack);
  useEffect(follow, []);
  return popup;
}
