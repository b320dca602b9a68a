import Portal from '@ant-design/react-native/lib/portal';
import type { ReactElement } from 'react';

/** Shows a popup until it gives an answer; closing it without one gives nothing. */
export function open<T>(draw: (answer: (value?: T) => void) => ReactElement) {
  return new Promise<T | undefined>(resolve => {
    const key = Portal.add(
      draw(value => {
        Portal.remove(key);
        resolve(value);
      }),
    );
  });
}
