import type { Params } from '../../core/NavigationService';

/** A push may open another group of messages above the one that is read. */
const recordOf = ({ code, title, isRead }: Params) => `${code} ${title} ${isRead}`;

export const messageRoutes = {
  InHandList: { load: () => import('./InHandList'), headerShown: false },
  Notification: { load: () => import('./Notification'), headerShown: false },
  NotificationList: { load: () => import('./NotificationList'), headerShown: false, recordOf },
  ProblemCreation: { load: () => import('./ProblemCreation'), headerShown: false },
  TerminalNotification: { load: () => import('./TerminalNotification'), headerShown: false },
};
