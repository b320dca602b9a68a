import type { ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';

/**
 * Hides everything beyond the edge. With `hidden`, browsers would scroll an element into view when it gets
 * the focus, and move everything beside it.
 */
export const clipped = globalThis.CSS?.supports('overflow', 'clip')
  ? ({ overflow: 'clip' } as unknown as ViewStyle)
  : s.uof;
