import { dms } from '../../api';
import type { Id } from '../../api/records/common';

/** Revokes the approval of a sale, and releases its reserved goods. Only the code 1 is a refusal. */
export const revokeApproval = ({ id: salesOrderId }: { id: Id }) =>
  dms('deleteReserverBySoId', { salesOrderId }, { ok: ({ code }) => `${code}` !== '1' });
