import { NavigationRouteContext } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { onPageLeft } from '../inFront';
import { layers } from '../kit/layers';
import { PopupBoundary } from '../kit/PopupBoundary';
import { NavigationService } from '../NavigationService';

/** Closes the popup with an answer. With a rejected promise, the call that opened the popup fails. */
export type Reply<T> = (value?: T | Promise<never>) => void;

/**
 * Shows a popup until it gets its answer, which is undefined if it is closed without one. It belongs to the
 * page on which it opens: it is hidden while another page is above that one, and closed with it.
 */
export function open<T>(draw: (answer: Reply<T>) => ReactNode) {
  const result = new Promise<T | undefined>(resolve => {
    const page = NavigationService.getCurrentNav();
    const release = onPageLeft(page?.key, answer);
    function answer(value?: T | Promise<never>) {
      release();
      layers.remove(key);
      resolve(value);
    }
    const key = layers.add(
      <NavigationRouteContext value={page}>
        <PopupBoundary close={answer}>{draw(answer)}</PopupBoundary>
      </NavigationRouteContext>,
    );
  });
  // If the caller doesn't wait for the answer, a failure isn't an error.
  result.catch(() => {});
  return result;
}
