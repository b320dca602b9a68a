import { dms } from '../../api';
import type { Id } from '../../api/records/common';

/** Takes back the decision on a sale: its goods are no longer kept for it. Only the code 1 refuses. */
export const releaseOrder = ({ id: salesOrderId }: { id: Id }) =>
  dms('deleteReserverBySoId', { salesOrderId }, { ok: ({ code }) => `${code}` !== '1' });
