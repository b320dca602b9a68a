import type { Line } from '../tour.journey';

export default [
  ['InHandList'],
  ['Notification'],
  ['NotificationList', { code: '101001', name: '订单' }],
  ['TerminalNotification', { code: '101007', name: '终端管理通知' }],
  ['ProblemCreation', { firstLevelLabel: '商城', secondLevelLabel: '下单' }],
] satisfies Line[];
