import { NavigationRouteContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useMemo } from 'react';
import { AccessibilityInfo, type ViewInstance } from 'react-native';
import { useOnChange } from '../frames/useOnChange';
import { isIOS } from '../PlatformFlags';
import { addPopup, useCovered } from './overPages';

/** Screen readers read a popup as it opens, and skip what is below it. */
export function useReading(
  dialog: RefObject<ViewInstance | null>,
  title?: string,
  cover?: boolean,
) {
  const page = useContext(NavigationRouteContext)?.key;
  const mine = useMemo(() => ({ page, cover }), [page, cover]);
  const hidden = useCovered(mine);
  useEffect(() => addPopup(mine), [mine]);
  useOnChange([], () => {
    // An iPhone reads the element that gets the focus, Android the text that is announced.
    if (isIOS && dialog.current) AccessibilityInfo.sendAccessibilityEvent(dialog.current, 'focus');
    else if (title) AccessibilityInfo.announceForAccessibility(title);
  });
  // Always a view of its own: the system would otherwise build its content anew.
  return { collapsable: false, 'aria-hidden': hidden };
}
