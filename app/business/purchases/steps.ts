import type { AgentOrderDetail, MakerOrderDetail } from '../../api/records/orders';
import type { Step } from '../../components/screen/StepBar';
import { showFlowMessage } from '../checkout/FlowMessage';

/** From the order to the signature, each station with the maker's status that reaches it. */
const way = [
  { title: '下单', icon: 'wuliu_new_xiadan', status: '' },
  { title: '订单评审', icon: 'wuliu_new_dingdanpingshen', status: 'ALREADYPLANPRODUCT' },
  { title: '物流接单', icon: 'wuliu_new_wuliujiedan', status: 'LOGISTICS_TAKE_ORDER' },
  { title: '调度配车', icon: 'wuliu_new_diaodupeiche', status: 'DISPATCH_CAR' },
  { title: '发运出库', icon: 'wuliu_new_fayunchuku', status: 'DELIVERY_OUT' },
  { title: '客户签收', icon: 'wuliu_new_kehuqianshou', status: 'CHECKED' },
];
const cancelled: Step[] = [
  { title: '下单', icon: 'wuliu_new_xiadan', done: true },
  { title: '取消', icon: 'wuliu_new_quxiao', passed: true },
];

/** The way as far as a station; `sender` sends the lorries, by rules that can be read. */
const stepsTo = (now: number, sender?: string): Step[] =>
  way.map(({ title, icon }, station) => ({
    title,
    icon,
    done: station <= now,
    passed: station <= now,
    onPress: sender && title === '调度配车' ? () => showFlowMessage(sender) : undefined,
  }));

type Progress = Pick<MakerOrderDetail, 'statusInfos' | 'dispatchCenter'>;

/** How far an order from the maker has come; not every type of order is known to be reviewed. */
export function makerSteps(order: Progress, reviewed = true): Step[] {
  const { statusInfos = [], dispatchCenter } = order;
  if (statusInfos.some(({ status }) => status === 'CANCEL')) return cancelled;
  const stations = statusInfos.map(({ status }) => way.findIndex(step => step.status === status));
  // The last one told counts, also when it leads back.
  const now = stations.findLast(station => station >= 0) ?? 0;
  const steps = stepsTo(now, dispatchCenter);
  if (reviewed) return steps;
  const [placed, , next, ...later] = steps as [Step, Step, Step];
  // The way past a review that isn't shown.
  return [placed, { ...next, passed: now >= 1 }, ...later];
}

/** What the gateway's states come to, and what the review is called meanwhile. */
const states: Record<string, [station: number, review?: string]> = {
  submitted: [1],
  confirmed: [1, '评审完成'],
  'partially-confirm': [1, '部分确认'],
  examined: [1, '已审核'],
  refused: [1, '已拒绝'],
  disagreed: [1, '已拒绝'],
  receiveOrder: [2],
  finished: [3],
  intransit: [4],
  unoperate: [4],
  operated: [5],
  shipped: [5],
  part_shipped: [5],
};

/** The review is over. An order with an unknown status may still be open. */
export function isReviewed({ status }: Pick<AgentOrderDetail, 'status'>) {
  const [station = 0, review] = states[status] ?? [];
  return status === 'freeze' || station > 1 || !!review;
}

const logistics: Record<string, number> = {
  CREATE_SUCCESS: 2,
  CONFIRM_SHIPMENT: 3,
  ORDER_ONROAD: 4,
};

type AgentProgress = Pick<AgentOrderDetail, 'status' | 'omsOrderStatusItem' | 'excuteOrg'>;

/** How far an order between dealers has come: as the logistics know it, once they do. */
export function agentSteps({ status, omsOrderStatusItem, excuteOrg }: AgentProgress): Step[] {
  if (status === 'freeze') return cancelled;
  const last = omsOrderStatusItem?.at(-1);
  const [station, review] = last ? [logistics[last.orderStatus] ?? 0] : (states[status] ?? [0]);
  return stepsTo(station, excuteOrg).map((step, at) =>
    at === 1 && review ? { ...step, title: review } : step,
  );
}
