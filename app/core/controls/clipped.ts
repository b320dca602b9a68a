import { AtomicStyles as s } from '../AtomicStyles';

/** Nothing is drawn beyond the edge. */
export const clipped = s.uof;
