import type { Id } from '../../api/records/common';
import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

/** A push notification may open another group of messages above the current one. */
const groupKey = ({ code, title, isRead }: Params) => `${code} ${title} ${isRead}`;

export const messageRoutes = {
  InHandList: page(() => import('./InHandList')),
  ToDoList: page<{
    code: Id;
    name: string;
    isRead: boolean;
  }>(() => import('./ToDoList'), { recordOf: groupKey }),
  Tododetails: page<{ id: Id; type: boolean }>(() => import('./Tododetails'), { recordOf: 'id' }),
  // Links can't open these pages, because they show and pay whatever their params contain.
  SpecialtyTodo: page<import('./SpecialtyTodo').Params>(() => import('./SpecialtyTodo'), {
    inside: true,
  }),
  Contractissigned: page<{ uri: string }>(() => import('./Contractissigned'), { inside: true }),

  Notification: page(() => import('./Notification')),
  NotificationList: page<import('../../ComponentLibrary').NoticeKind>(
    () => import('./NotificationList'),
    { recordOf: groupKey },
  ),
  TerminalNotification: page<{ code: Id; isRead: boolean; name: string }>(
    () => import('./TerminalNotification'),
  ),

  ProblemFeedback: page(() => import('./ProblemFeedback')),
  ProblemCommunication: page<{ id: Id; flag?: boolean; appeal?: boolean }>(
    () => import('./ProblemCommunication'),
    { recordOf: 'id' },
  ),
  ProblemCreation: page<{
    firstLevelLabel?: string | number;
    secondLevelLabel?: string | number;
  }>(() => import('./ProblemCreation')),

  AnnouncementlistNew: page(() => import('./AnnouncementlistNew')),
  Announcementlist: page(() => import('./Announcementlist')),
  Announcementdetails: page<{ id: Id }>(() => import('./Announcementdetails'), { recordOf: 'id' }),
  CommonProblemList: page<{ title: string }>(() => import('./CommonProblemList')),
  Problemdatile: page<{ id: Id; parentTitle: string }>(() => import('./Problemdatile'), {
    recordOf: 'id',
  }),
  AdvisoryList: page<{ title: string }>(() => import('./AdvisoryList')),
  Advisorydetails: page<{ id: Id; parentTitle: string }>(() => import('./Advisorydetails'), {
    recordOf: 'id',
  }),
};
