import { AppStorage } from './AppStorage';
import { NavigationService, type Target } from './NavigationService';
import { session } from './store';

/** The content of a clicked notification. */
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

/** The params for a group of notifications. Only group 101007 has a title. */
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

/**
 * Opens the page of a clicked notification. Until the home tab is ready and the user is signed in, the
 * notification is stored for it.
 */
export async function onPushClicked(text: string) {
  let payload: PushPayload | null;
  try {
    payload = JSON.parse(text);
  } catch {
    return;
  }
  if (!payload) return;
  const { firstNotification, ssoLoginToken } = session();
  if (firstNotification || !ssoLoginToken) await AppStorage.setStore('navigateObj', payload);
  else {
    const { route, params } = pushTarget(payload);
    // The time makes it a new page. One that is already open may be old, or below a form.
    NavigationService.navigate(route, { ...params, clicked: Date.now() });
  }
}

/** Opens the page of a notification that waited for the home tab, or for the user to sign in. */
export async function openParkedPush() {
  const payload = await AppStorage.getStore<PushPayload>('navigateObj');
  if (payload && (payload.userId || payload.type)) {
    const { route, params } = pushTarget(payload);
    NavigationService.open(route, params);
  }
  await AppStorage.setStore('navigateObj', {});
}
