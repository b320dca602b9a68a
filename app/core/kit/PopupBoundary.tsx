import { type ReactNode, useEffect } from 'react';
import { ErrorBoundary } from '../frames/ErrorBoundary';
import { messageOf } from '../ShownError';
import { Toast } from './Toast';

function BrokenPopup({ close }: { close?: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: it breaks only once
  useEffect(() => {
    Toast.fail(messageOf(undefined));
    close?.();
  }, []);
  return null;
}

/** Closes a popup that fails to render. Popups are outside of the pages, so it would end the whole app. */
export const PopupBoundary = ({ close, children }: { close?: () => void; children: ReactNode }) => (
  <ErrorBoundary resetKey={null} fallback={<BrokenPopup close={close} />}>
    {children}
  </ErrorBoundary>
);
