import type { Id } from '../../../api/records/common';
import { askPage, ShownError } from '../../../ComponentLibrary';

interface Inspection {
  /** Id of the inspection's result. */
  id: Id;
  shopId?: Id;
  /** The training that was held during the visit. */
  taskId?: Id;
  num?: Id;
}

/** Opens the form that assigns failed checks. The inspection can't be finished without it. */
export async function assignProblems(inspection: Inspection) {
  if (!(await askPage<true>('Commissioner', { ...inspection }))) throw new ShownError('', 'silent');
}
