import type { Id } from '../../api/records/common';
import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

/** A push notification may open another group of messages above the current one. */
const groupKey = ({ code, title, isRead }: Params) => `${code} ${title} ${isRead}`;

export const messageRoutes = {
  /** 待办: the categories */
  InHandList: page(() => import('./InHandList')),
  /** 待办: one category, whose name is the title */
  ToDoList: page<{
    code: Id;
    name: string;
    isRead: boolean;
  }>(() => import('./ToDoList'), { recordOf: groupKey }),
  /** 待办详情: another week of arrival */
  Tododetails: page<{ id: Id; type: boolean }>(() => import('./Tododetails'), { recordOf: 'id' }),
  // Links can't open these pages, because they show and pay whatever their params contain.
  /** 待办详情: payment vouchers for a specialty store */
  SpecialtyTodo: page<import('./SpecialtyTodo').Params>(() => import('./SpecialtyTodo'), {
    inside: true,
  }),
  /** 合同签署 */
  Contractissigned: page<{ uri: string }>(() => import('./Contractissigned'), { inside: true }),

  /** 通知: the categories */
  Notification: page(() => import('./Notification')),
  /** 通知: one category, whose name is the title */
  NotificationList: page<import('../../ComponentLibrary').NoticeKind>(
    () => import('./NotificationList'),
    { recordOf: groupKey },
  ),
  /** 终端管理通知 */
  TerminalNotification: page<{ code: Id; isRead: boolean; name: string }>(
    () => import('./TerminalNotification'),
  ),

  /** 问题反馈 */
  ProblemFeedback: page(() => import('./ProblemFeedback')),
  /** 问题沟通 */
  ProblemCommunication: page<{ id: Id; flag?: boolean; appeal?: boolean }>(
    () => import('./ProblemCommunication'),
    { recordOf: 'id' },
  ),
  /** 新建问题 */
  ProblemCreation: page<{
    firstLevelLabel?: string | number;
    secondLevelLabel?: string | number;
  }>(() => import('./ProblemCreation')),

  /** 公告: in tabs for unread and read ones */
  AnnouncementlistNew: page(() => import('./AnnouncementlistNew')),
  /** 公告: all in one list */
  Announcementlist: page(() => import('./Announcementlist')),
  /** 公告详情 */
  Announcementdetails: page<{ id: Id }>(() => import('./Announcementdetails'), { recordOf: 'id' }),
  /** 常见问题 */
  CommonProblemList: page<{ title: string }>(() => import('./CommonProblemList')),
  /** 常见问题详情 */
  Problemdatile: page<{ id: Id; parentTitle: string }>(() => import('./Problemdatile'), {
    recordOf: 'id',
  }),
  /** 咨询投诉明细 */
  AdvisoryList: page<{ title: string }>(() => import('./AdvisoryList')),
  /** 咨询投诉明细详情 */
  Advisorydetails: page<{ id: Id; parentTitle: string }>(() => import('./Advisorydetails'), {
    recordOf: 'id',
  }),
};
