import { AppStorage } from './AppStorage';
import { NavigationService, type Target } from './NavigationService';
import { session, setUserInfo } from './store';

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

/** One group of notifications needs a title and a type of its own. */
export const groupParams = <Code extends string | number | undefined>(
  code: Code,
  name?: string,
  title?: string,
  type?: string | number,
) => ({
  isRead: false,
  code,
  name,
  title: String(code) === '101007' ? title : '',
  type: ['1', '2'].includes(String(type)) ? type : '',
});

/** The page that a notification is about. */
function pushTarget(payload: PushPayload): Target {
  const { userId, id, status, statusStr, type, oneId, oneName, twoName, type2 } = payload;
  if (userId) {
    const params = { id, userId, status: { key: status, name: statusStr } };
    return { route: 'SalesOpportunityDetail', params };
  }
  return {
    route: type === 'T' ? 'NotificationList' : 'ToDoList',
    params: groupParams(oneId, oneName, twoName, type2),
  };
}

/** A notification that is clicked before the home tab is ready waits for it. */
export async function onPushClicked(text: string) {
  let payload: PushPayload | null;
  try {
    payload = JSON.parse(text);
  } catch {
    return;
  }
  if (!payload) return;
  if (session().firstNotification) await AppStorage.setStore('navigateObj', payload);
  else {
    const { route, params } = pushTarget(payload);
    NavigationService.navigate(route, params);
  }
}

/** Opens what waited for the home tab; from now on notifications open their pages at once. */
export async function openParkedPush() {
  setUserInfo({ firstNotification: false });
  const payload = await AppStorage.getStore<PushPayload>('navigateObj');
  if (payload && (payload.userId || payload.type)) {
    const { route, params } = pushTarget(payload);
    NavigationService.open(route, params);
  }
  await AppStorage.setStore('navigateObj', {});
}
