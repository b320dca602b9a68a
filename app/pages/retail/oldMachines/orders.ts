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

/** 1: the store disposes of the machine; 2: a collector does. */
const disposalMethods: { [key in Status]?: string } = { DONE: '1', NOTICED: '2' };

export const updateStatus = (orders: OldMachine[], status: Status) =>
  ask(
    api.tamselCoupon_updateTamselOldMachineOrderStatusnd_POST,
    { idList: orders.map(({ id }) => id), status, dealMethod: disposalMethods[status] ?? '' },
    { ok: [0] },
  );

const isFromMaker = ({ source }: OldMachine) => Number(source) === 2;
const belongsToStore = (order: OldMachine) =>
  !isFromMaker(order) || Number(order.recycleType) === 1;

/** Machines that are in the store can be disposed of there, or passed to a collector. */
export const canDispose = (order: OldMachine) =>
  order.status === 'RECYCLED' && belongsToStore(order);
export const canHandOver = (order: OldMachine) =>
  order.status === 'RECYCLED' && !isFromMaker(order);

export const statusQuestions: { [key in Status]?: string } = {
  CANCEL: '请确认是否取消该收旧订单！',
  TO_RECYCLED: '请确认是否上门拉回旧机！',
  RECYCLED: '请确认是否已上门拉回旧机！',
  DONE: '请确认该旧机是否自行处理！',
  NOTICED: '请确认是否通知收旧商回收旧机！',
};

const statusAction = (
  label: string,
  status: Status,
  isAvailable: (order: OldMachine) => boolean,
): Action<OldMachine> => ({
  label,
  when: isAvailable,
  confirm: { content: statusQuestions[status], cancel: '我再想想' },
  send: order => updateStatus([order], status),
  done: '操作成功',
});

/** The steps until an old machine is in the store. */
export const recyclingActions = [
  statusAction(
    '取消收旧',
    'CANCEL',
    order => ['TODO', 'TO_RECYCLED'].includes(order.status) && belongsToStore(order),
  ),
  statusAction('上门回收', 'TO_RECYCLED', order => order.status === 'TODO' && !isFromMaker(order)),
  statusAction(
    '确认拉回',
    'RECYCLED',
    order => order.status === 'TO_RECYCLED' && !isFromMaker(order),
  ),
];

export const disposeAction = statusAction('自行处理', 'DONE', canDispose);
