import type { ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';

/**
 * Nothing is drawn beyond the edge. What is only hidden there, browsers scroll into sight as soon as
 * the keyboard reaches it, and all beside it moves.
 */
export const clipped = globalThis.CSS?.supports('overflow', 'clip')
  ? ({ overflow: 'clip' } as unknown as ViewStyle)
  : s.uof;
