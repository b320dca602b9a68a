import { MainApiClient as api, ask, terminal } from '../../api';

interface ErpOrder {
  sapOrderCode?: string;
  orgCode?: string;
}

/** Asks the maker to call off what it is about to send, and gives its answer in words. */
export async function cancelErp({ sapOrderCode = '', orgCode }: ErpOrder): Promise<string> {
  // One sales organisation plans its deliveries at the terminal system.
  const { msg } = await (orgCode === '1160'
    ? terminal('cancelZhshSapOrder', { sapOrderCode }, { ok: [0] })
    : ask(api.order_cancelSapOrderFlowStartnd_POST, { sapOrderCode }, { ok: [0], pick: '' }));
  return msg || '取消申请已提交';
}
