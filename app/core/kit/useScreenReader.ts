import type { RefObject } from 'react';
import { AccessibilityInfo, type ViewInstance } from 'react-native';
import { useOnChange } from '../frames/useOnChange';
import { isIOS } from '../PlatformFlags';
import { type Popup, useCovered } from './popups';

/** Makes screen readers announce a popup when it opens, and skip what is below it. */
export function useScreenReader(
  popup: Popup,
  dialog: RefObject<ViewInstance | null>,
  title?: string,
) {
  const hidden = useCovered(popup);
  useOnChange([], () => {
    // An iPhone reads the element that gets the focus, Android the text that is announced.
    if (isIOS && dialog.current) AccessibilityInfo.sendAccessibilityEvent(dialog.current, 'focus');
    else if (title) AccessibilityInfo.announceForAccessibility(title);
  });
  // If the system could collapse this view, it would recreate its content whenever another popup opens.
  return { collapsable: false, 'aria-hidden': hidden };
}
