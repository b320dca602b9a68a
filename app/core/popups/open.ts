import type { ReactNode } from 'react';
import { layers } from '../kit/layers';

/** Shows a dialog until it gives its answer: nothing when it is closed without one. */
export const open = <T>(draw: (answer: (value?: T) => void) => ReactNode) =>
  new Promise<T | undefined>(resolve => {
    const key = layers.add(
      draw(value => {
        layers.remove(key);
        resolve(value);
      }),
    );
  });
