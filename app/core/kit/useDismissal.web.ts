import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

const focusable =
  'a[href], button:not([disabled]), input:not([disabled]), select, textarea, iframe, [tabindex="0"]';

/** Open popups, the uppermost last: only that one answers to the keyboard. */
const open: HTMLElement[] = [];

/** Escape closes the popup; Tab stays within it; the focus goes back to where it was. */
export function useDismissal(onClose?: () => void) {
  const dialog = useRef<View>(null);
  const before = useRef(document.activeElement as HTMLElement | null).current;
  const close = useRef(onClose);
  close.current = onClose;

  useEffect(() => {
    const popup = dialog.current as unknown as HTMLElement;
    open.push(popup);
    popup.tabIndex = -1;
    popup.style.outline = 'none';
    if (!popup.contains(document.activeElement)) popup.focus({ preventScroll: true });

    function onKeyDown(event: KeyboardEvent) {
      if (open.at(-1) !== popup) return;
      if (event.key === 'Escape') {
        event.preventDefault();
        close.current?.();
      }
      if (event.key !== 'Tab') return;
      const stops = [...popup.querySelectorAll<HTMLElement>(focusable)];
      const [first, last] = [stops[0], stops.at(-1)];
      const leaving = !popup.contains(document.activeElement) || document.activeElement === popup;
      if (leaving || document.activeElement === (event.shiftKey ? first : last)) {
        event.preventDefault();
        (event.shiftKey ? last : first)?.focus();
      }
    }

    // Heard on its way down: text fields keep what is typed into them to themselves.
    document.addEventListener('keydown', onKeyDown, true);
    return () => {
      document.removeEventListener('keydown', onKeyDown, true);
      open.splice(open.indexOf(popup), 1);
      before?.focus({ preventScroll: true });
    };
  }, [before]);
  return dialog;
}
