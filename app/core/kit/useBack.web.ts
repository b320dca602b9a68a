import { useEffect } from 'react';
import { updateHistory } from '../../platform/browserHistory';
import { type PopupKind, usePopup } from './popups';

/** While nothing is above it, the browser's back button calls this instead of leaving the page. */
export function useBack(onBack?: () => void, kind?: PopupKind) {
  const popup = usePopup(onBack, kind);
  useEffect(updateHistory, []);
  return popup;
}
