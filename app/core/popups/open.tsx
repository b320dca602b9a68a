import { NavigationRouteContext } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { onPageLeft } from '../inFront';
import { layers } from '../kit/layers';
import { NavigationService } from '../NavigationService';

/** Answers the dialog. A rejected promise fails the call that opened it. */
export type Reply<T> = (value?: T | Promise<never>) => void;

/**
 * Shows a dialog until it gives its answer: nothing when it is closed without one. It belongs to the
 * page that is seen as it opens: hidden while another is above that page, gone when it is left.
 */
export function open<T>(draw: (answer: Reply<T>) => ReactNode) {
  const asked = new Promise<T | undefined>(resolve => {
    const page = NavigationService.getCurrentNav();
    const release = onPageLeft(page?.key, answer);
    function answer(value?: T | Promise<never>) {
      release();
      layers.remove(key);
      resolve(value);
    }
    const key = layers.add(
      <NavigationRouteContext value={page}>{draw(answer)}</NavigationRouteContext>,
    );
  });
  // If the caller doesn't wait for the answer, a failure isn't an error.
  asked.catch(() => {});
  return asked;
}
