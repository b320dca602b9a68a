import { MainApiClient as api, ask, terminal } from '../../api';
import type { InErp } from '../../api/records/shipping';

/** A part of an order that the maker ships separately, under its own code. */
export interface ErpOrder {
  id: string;
  sapOrderCode?: string;
  orgCode?: string;
  state?: string;
  signed: boolean;
}

export const erpOrdersOf = ({ nowStatuses = {}, erpList, sapOrderItems }: InErp): ErpOrder[] =>
  Object.keys(nowStatuses).map(id => {
    const entry = erpList?.find(other => Number(other.id) === Number(id));
    const [line] = sapOrderItems?.[id] ?? [];
    return {
      id,
      sapOrderCode: line?.sapOrderCode ?? entry?.sapOrderCode,
      orgCode: entry?.orgCode,
      state: line?.statusName,
      signed: entry?.statusCode === 'SIGNED',
    };
  });

/** Asks the maker to cancel a part that hasn't been shipped yet, and shows the answer. */
export const cancelErpOrder = ({ sapOrderCode = '', orgCode, state }: Omit<ErpOrder, 'id'>) => ({
  label: '订单取消',
  when: () => state === '已审核',
  confirm: '此申请审核通过后将会彻底取消订单，是否确认发起取消申请？',
  async send() {
    // Organisation 1160 plans its deliveries in the terminal system.
    const { msg } = await (`${orgCode}` === '1160'
      ? terminal('cancelZhshSapOrder', { sapOrderCode }, { ok: [0] })
      : ask(api.order_cancelSapOrderFlowStartnd_POST, { sapOrderCode }, { ok: [0] }));
    return msg;
  },
  done: (msg?: string) => msg || '取消申请已提交',
});
