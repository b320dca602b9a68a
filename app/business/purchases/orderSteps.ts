import type { AgentOrderDetail, MakerOrderDetail } from '../../api/records/orders';
import type { Step } from '../../components/screen/StepBar';
import { showFlowMessage } from '../checkout/FlowMessage';

/** The steps from the order to the signature, each with the status at the maker that reaches it. */
const allSteps = [
  { title: '下单', icon: 'wuliu_new_xiadan', status: '' },
  { title: '订单评审', icon: 'wuliu_new_dingdanpingshen', status: 'ALREADYPLANPRODUCT' },
  { title: '物流接单', icon: 'wuliu_new_wuliujiedan', status: 'LOGISTICS_TAKE_ORDER' },
  { title: '调度配车', icon: 'wuliu_new_diaodupeiche', status: 'DISPATCH_CAR' },
  { title: '发运出库', icon: 'wuliu_new_fayunchuku', status: 'DELIVERY_OUT' },
  { title: '客户签收', icon: 'wuliu_new_kehuqianshou', status: 'CHECKED' },
];
const cancelled: Step[] = [
  { title: '下单', icon: 'wuliu_new_xiadan', done: true },
  { title: '取消', icon: 'wuliu_new_quxiao', lineDone: true },
];

/**
 * All steps, completed up to the current one. `sender` is the organisation whose shipping rules can
 * be opened.
 */
const stepsTo = (current: number, sender?: string): Step[] =>
  allSteps.map(({ title, icon }, index) => ({
    title,
    icon,
    done: index <= current,
    lineDone: index <= current,
    onPress: sender && title === '调度配车' ? () => showFlowMessage(sender) : undefined,
  }));

type Progress = Pick<MakerOrderDetail, 'statusInfos' | 'dispatchCenter'>;

/** The progress of an order to the maker. Some types of orders have no known review. */
export function makerSteps(order: Progress, hasReview = true): Step[] {
  const { statusInfos = [], dispatchCenter } = order;
  if (statusInfos.some(({ status }) => status === 'CANCEL')) return cancelled;
  const stations = statusInfos.map(({ status }) =>
    allSteps.findIndex(step => step.status === status),
  );
  // The latest status counts, even if it belongs to an earlier step.
  const current = stations.findLast(station => station >= 0) ?? 0;
  const steps = stepsTo(current, dispatchCenter);
  if (hasReview) return steps;
  const [placed, , next, ...later] = steps as [Step, Step, Step];
  // The line between the first and the third step, which skips the hidden review.
  return [placed, { ...next, lineDone: current >= 1 }, ...later];
}

/** The step that each status at the gateway belongs to, and the name of the review in that status. */
const stepByStatus: Record<string, [station: number, review?: string]> = {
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

/** Whether the review is over. An order with an unknown status may still be open. */
export function isReviewed({ status }: Pick<AgentOrderDetail, 'status'>) {
  const [station = 0, review] = stepByStatus[status] ?? [];
  return status === 'freeze' || station > 1 || !!review;
}

const stepByLogistics: Record<string, number> = {
  CREATE_SUCCESS: 2,
  CONFIRM_SHIPMENT: 3,
  ORDER_ONROAD: 4,
};

type AgentProgress = Pick<AgentOrderDetail, 'status' | 'omsOrderStatusItem' | 'excuteOrg'>;

/** The progress of an order between dealers. Once the logistics have a status, that one counts. */
export function agentSteps({ status, omsOrderStatusItem, excuteOrg }: AgentProgress): Step[] {
  if (status === 'freeze') return cancelled;
  const latest = omsOrderStatusItem?.at(-1);
  const [station, review] = latest
    ? [stepByLogistics[latest.orderStatus] ?? 0]
    : (stepByStatus[status] ?? [0]);
  return stepsTo(station, excuteOrg).map((step, index) =>
    index === 1 && review ? { ...step, title: review } : step,
  );
}
