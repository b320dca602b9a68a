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

  ProblemCreation: { load: () => import('./ProblemCreation'), headerShown: false },
} satisfies Record<string, Page>;
