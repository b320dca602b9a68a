declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** Draws a plain element that understands this toolkit's styles. */
  export function unstable_createElement(type: string, props: object): ReactElement;
}
