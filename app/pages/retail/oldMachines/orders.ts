import { MainApiClient as api, ask } from '../../../api';
import type { OldMachine } from '../../../api/records/oldMachines';
import type { Action } from '../../../ComponentLibrary';
import { palette } from '../../../core/palette';

export const statuses = {
  TODO: '待处理',
  TO_RECYCLED: '待上门回收',
  RECYCLED: '已回收到店',
  NOTICED: '已通知收旧商',
  CANCEL: '已取消',
  DONE: '已完成',
};
type Status = keyof typeof statuses;

export const oldMachineColour = ({ status }: OldMachine) =>
  ({ DONE: palette.accent, NOTICED: palette.waiting, RECYCLED: palette.waiting })[
    status as string
  ] ?? palette.alert;

/** By whom it is dealt with in the end. */
const methods: { [key in Status]?: string } = { DONE: '1', NOTICED: '2' };

export const move = (orders: OldMachine[], status: Status) =>
  ask(
    api.tamselCoupon_updateTamselOldMachineOrderStatusnd_POST,
    { idList: orders.map(({ id }) => id), status, dealMethod: methods[status] ?? '' },
    { ok: [0] },
  );

const isMakers = ({ source }: OldMachine) => Number(source) === 2;
const isStores = (order: OldMachine) => !isMakers(order) || Number(order.recycleType) === 1;

/** What a store has can be sold or thrown away, or handed to a collector. */
export const canDispose = (order: OldMachine) => order.status === 'RECYCLED' && isStores(order);
export const canHandOver = (order: OldMachine) => order.status === 'RECYCLED' && !isMakers(order);

export const statusQuestions: { [key in Status]?: string } = {
  CANCEL: '请确认是否取消该收旧订单！',
  TO_RECYCLED: '请确认是否上门拉回旧机！',
  RECYCLED: '请确认是否已上门拉回旧机！',
  DONE: '请确认该旧机是否自行处理！',
  NOTICED: '请确认是否通知收旧商回收旧机！',
};

const step = (
  label: string,
  to: Status,
  when: (order: OldMachine) => boolean,
): Action<OldMachine> => ({
  label,
  when,
  confirm: { content: statusQuestions[to], cancel: '我再想想' },
  send: order => move([order], to),
  done: '操作成功',
});

/** How an old machine comes to the store. */
export const recycling = [
  step(
    '取消收旧',
    'CANCEL',
    order => ['TODO', 'TO_RECYCLED'].includes(order.status) && isStores(order),
  ),
  step('上门回收', 'TO_RECYCLED', order => order.status === 'TODO' && !isMakers(order)),
  step('确认拉回', 'RECYCLED', order => order.status === 'TO_RECYCLED' && !isMakers(order)),
];

export const disposal = step('自行处理', 'DONE', canDispose);
