import { useEffect } from 'react';
import { stayInside } from './browserBack';
import { usePopup } from './uppermost';

/** The browser's back means this, for as long as nothing stands above it, and not the page. */
export function useBack(onBack?: () => void, cover?: boolean) {
  const popup = usePopup(onBack, cover);
  useEffect(stayInside, []);
  return popup;
}
