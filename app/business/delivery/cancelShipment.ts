import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { Action } from '../../components/screen/Actions';

/** Cancels a shipment that was handed to the logistics, unless it has already left. */
export const cancelShipment = (stvId?: Id): Action<unknown> => ({
  label: '取消物流',
  when: () => stvId,
  confirm: { content: '确认是否取消物流', ok: '确认' },
  send: () => dms('omsOrderCancle', { stvId }),
  done: ({ msg }) => msg,
});
