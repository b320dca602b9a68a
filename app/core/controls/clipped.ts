import { AtomicStyles as s } from '../AtomicStyles';

/** Hides everything beyond the edge. */
export const clipped = s.uof;
