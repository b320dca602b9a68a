import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

/** A push may open another group of messages above the one that is read. */
const group = ({ code, title, isRead }: Params) => `${code} ${title} ${isRead}`;

export const messageRoutes = {
  InHandList: page(() => import('./InHandList')),
  ToDoList: page(() => import('./ToDoList'), { recordOf: group }),
  Tododetails: page(() => import('./Tododetails'), { recordOf: 'id' }),
  // What they show and pay for comes with their params.
  SpecialtyTodo: page(() => import('./SpecialtyTodo'), { inside: true }),
  Contractissigned: page(() => import('./Contractissigned'), { inside: true }),

  Notification: page(() => import('./Notification')),
  NotificationList: page(() => import('./NotificationList'), { recordOf: group }),
  TerminalNotification: page(() => import('./TerminalNotification')),

  ProblemFeedback: page(() => import('./ProblemFeedback')),
  ProblemCommunication: page(() => import('./ProblemCommunication'), { recordOf: 'id' }),
  ProblemCreation: page(() => import('./ProblemCreation')),

  AnnouncementlistNew: page(() => import('./AnnouncementlistNew')),
  Announcementlist: page(() => import('./Announcementlist')),
  Announcementdetails: page(() => import('./Announcementdetails'), { recordOf: 'id' }),
  CommonProblemList: page(() => import('./CommonProblemList')),
  Problemdatile: page(() => import('./Problemdatile'), { recordOf: 'id' }),
  AdvisoryList: page(() => import('./AdvisoryList')),
  Advisorydetails: page(() => import('./Advisorydetails'), { recordOf: 'id' }),
};
