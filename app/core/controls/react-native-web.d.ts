declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** Creates a DOM element that supports the styles of React Native. */
  export function unstable_createElement(type: string, props: object): ReactElement;
}
