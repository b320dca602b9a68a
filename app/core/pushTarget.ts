import { AppStorage } from './AppStorage';
import { NavigationService } from './NavigationService';
import { session } from './store';

/** What a clicked notification carries. */
export interface PushPayload {
  userId?: string | number;
  id?: string | number;
  status?: string;
  statusStr?: string;
  type?: string;
  oneId?: string | number;
  oneName?: string;
  twoName?: string;
  type2?: string | number;
}

/** Opens the page that a notification is about. */
export function openPushTarget(payload: PushPayload) {
  const { userId, id, status, statusStr, type, oneId, oneName, twoName, type2 } = payload;
  if (userId) {
    const params = { id, userId, status: { key: status, name: statusStr } };
    NavigationService.navigate('SalesOpportunityDetail', params);
    return;
  }
  NavigationService.navigate(type === 'T' ? 'NotificationList' : 'ToDoList', {
    isRead: false,
    code: oneId,
    name: oneName,
    title: String(oneId) === '101007' ? twoName : '',
    type: ['1', '2'].includes(String(type2)) ? type2 : '',
  });
}

/** A notification clicked before the home tab stands waits for it. */
export async function onPushClicked(text: string) {
  let payload: PushPayload | null;
  try {
    payload = JSON.parse(text);
  } catch {
    return;
  }
  if (!payload) return;
  if (session().firstNotification) await AppStorage.setStore('navigateObj', payload);
  else openPushTarget(payload);
}
