import type { Id } from '../../../api/records/common';
import { askPage, ShownError } from '../../../ComponentLibrary';

interface Inspection {
  /** Of its result. */
  id: Id;
  shopId?: Id;
  /** The training that was given with it. */
  taskId?: Id;
  num?: Id;
}

/** Hands what failed to somebody who mends it. The inspection can't be finished before that. */
export async function transfer(inspection: Inspection) {
  if (!(await askPage<true>('Commissioner', { ...inspection }))) throw new ShownError('', 'silent');
}
