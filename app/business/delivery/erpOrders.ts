import { MainApiClient as api, ask, terminal } from '../../api';
import type { InErp } from '../../api/records/shipping';

/** A part of an order that the maker sends by itself, under a number of its own. */
export interface ErpOrder {
  id: string;
  sapOrderCode?: string;
  orgCode?: string;
  state?: string;
  signed: boolean;
}

export const erpOrdersOf = ({ nowStatuses = {}, erpList, sapOrderItems }: InErp): ErpOrder[] =>
  Object.keys(nowStatuses).map(id => {
    const known = erpList?.find(one => Number(one.id) === Number(id));
    const [line] = sapOrderItems?.[id] ?? [];
    return {
      id,
      sapOrderCode: line?.sapOrderCode ?? known?.sapOrderCode,
      orgCode: known?.orgCode,
      state: line?.statusName,
      signed: known?.statusCode === 'SIGNED',
    };
  });

/** Asks the maker to call off what it is about to send, and tells its answer. */
export const callOff = ({ sapOrderCode = '', orgCode, state }: Omit<ErpOrder, 'id'>) => ({
  label: '订单取消',
  when: () => state === '已审核',
  confirm: '此申请审核通过后将会彻底取消订单，是否确认发起取消申请？',
  async send() {
    // One sales organisation plans its deliveries at the terminal system.
    const { msg } = await (`${orgCode}` === '1160'
      ? terminal('cancelZhshSapOrder', { sapOrderCode }, { ok: [0] })
      : ask(api.order_cancelSapOrderFlowStartnd_POST, { sapOrderCode }, { ok: [0] }));
    return msg;
  },
  done: (msg?: string) => msg || '取消申请已提交',
});
