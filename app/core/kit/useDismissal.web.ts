import { useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { type PopupKind, uppermost } from './popups';
import { useBack } from './useBack';

const focusable =
  'a[href], button:not([disabled]), input:not([disabled]), select, textarea, iframe, [tabindex="0"]';

/**
 * Escape and the browser's back button close the popup. Tab stays within it. Afterwards the focus returns
 * to its previous element.
 */
export function useDismissal(onClose?: () => void, kind: PopupKind = 'menu') {
  const dialog = useRef<ViewInstance>(null);
  const previousFocus = useRef(document.activeElement as HTMLElement | null);
  const popup = useBack(onClose, kind);

  useEffect(() => {
    const element = dialog.current as unknown as HTMLElement;
    element.tabIndex = -1;
    element.style.outline = 'none';
    function takeFocus() {
      if (element.contains(document.activeElement)) return;
      previousFocus.current = document.activeElement as HTMLElement | null;
      element.focus({ preventScroll: true });
    }
    // While the focus moves from one field to the next, neither has it. The next one must get it back later.
    const isMoving = previousFocus.current === document.body;
    const timer = isMoving ? setTimeout(takeFocus) : undefined;
    if (!isMoving) takeFocus();

    function onKeyDown(event: KeyboardEvent) {
      if (uppermost() !== popup) return;
      if (event.key === 'Escape') {
        event.preventDefault();
        popup.close?.();
      }
      if (event.key !== 'Tab') return;
      const focusableElements = [...element.querySelectorAll<HTMLElement>(focusable)];
      const [first, last] = [focusableElements[0], focusableElements.at(-1)];
      const isOutside =
        !element.contains(document.activeElement) || document.activeElement === element;
      if (isOutside || document.activeElement === (event.shiftKey ? first : last)) {
        event.preventDefault();
        (event.shiftKey ? last : first)?.focus();
      }
    }

    // Listens before the text fields do, because they stop the event.
    document.addEventListener('keydown', onKeyDown, true);
    return () => {
      document.removeEventListener('keydown', onKeyDown, true);
      clearTimeout(timer);
      previousFocus.current?.focus({ preventScroll: true });
    };
  }, [popup]);
  return { popup, dialog };
}
