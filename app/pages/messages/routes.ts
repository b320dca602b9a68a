import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';

/** A push may open another group of messages above the one that is read. */
const group = ({ code, title, isRead }: Params) => `${code} ${title} ${isRead}`;
const recordOf = ({ id }: Params) => `${id}`;

export const messageRoutes = {
  InHandList: { load: () => import('./InHandList'), headerShown: false },
  ToDoList: { load: () => import('./ToDoList'), headerShown: false, recordOf: group },
  Tododetails: { load: () => import('./Tododetails'), headerShown: false, recordOf },
  // What they show and pay for comes with their params.
  SpecialtyTodo: { load: () => import('./SpecialtyTodo'), headerShown: false, inside: true },
  Contractissigned: { load: () => import('./Contractissigned'), headerShown: false, inside: true },

  Notification: { load: () => import('./Notification'), headerShown: false },
  NotificationList: {
    load: () => import('./NotificationList'),
    headerShown: false,
    recordOf: group,
  },
  TerminalNotification: { load: () => import('./TerminalNotification'), headerShown: false },

  ProblemFeedback: { load: () => import('./ProblemFeedback'), headerShown: false },
  ProblemCommunication: {
    load: () => import('./ProblemCommunication'),
    headerShown: false,
    recordOf,
  },
  ProblemCreation: { load: () => import('./ProblemCreation'), headerShown: false },

  AnnouncementlistNew: { load: () => import('./AnnouncementlistNew'), headerShown: false },
  Announcementlist: { load: () => import('./Announcementlist'), headerShown: false },
  Announcementdetails: {
    load: () => import('./Announcementdetails'),
    headerShown: false,
    recordOf,
  },
  CommonProblemList: { load: () => import('./CommonProblemList'), headerShown: false },
  Problemdatile: { load: () => import('./Problemdatile'), headerShown: false, recordOf },
  AdvisoryList: { load: () => import('./AdvisoryList'), headerShown: false },
  Advisorydetails: { load: () => import('./Advisorydetails'), headerShown: false, recordOf },
} satisfies Record<string, Page>;
