import type { MakerOrderDetail } from '../../api/records/orders';
import { type Step, showFlowMessage } from '../../ComponentLibrary';

/** From the order to the signature, each station with the status that reaches it. */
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

type Progress = Pick<MakerOrderDetail, 'statusInfos' | 'dispatchCenter'>;

/** How far an order from the maker has come; not every type of order is known to be reviewed. */
export function makerSteps(order: Progress, reviewed = true): Step[] {
  const { statusInfos = [], dispatchCenter } = order;
  if (statusInfos.some(({ status }) => status === 'CANCEL')) return cancelled;
  const stations = statusInfos.map(({ status }) => way.findIndex(step => step.status === status));
  // The last one told counts, also when it leads back.
  const now = stations.findLast(station => station >= 0) ?? 0;
  return way
    .map(({ title, icon }, station) => ({
      title,
      icon,
      done: station <= now,
      // The way past a review that isn't shown.
      passed: station <= now || (!reviewed && station === 2 && now === 1),
      onPress:
        dispatchCenter && title === '调度配车' ? () => showFlowMessage(dispatchCenter) : undefined,
    }))
    .filter(({ title }) => reviewed || title !== '订单评审');
}
