import { MainApiClient as api, ask } from '../../api';
import { NavigationService, type RouteName, type Target } from '../../core/NavigationService';
import { notice } from '../../core/popups/dialogs';
import type { ServerMenuItem } from '../../core/store';
import { type AcademyRoad, openAcademy } from './academy';
import { parseQuery } from './query';

/** Where a menu's address leads: a route's name, with the page's params as a query behind it. */
export function menuTarget(url?: string): Target | undefined {
  const [name = '', query] = url?.split('?') ?? [];
  if (query) return { route: name as RouteName, params: parseQuery(query) };
  return url ? { route: url as RouteName } : undefined;
}

interface Manner {
  /** Heads the page with the entry's name. */
  title?: boolean;
  /** Counts it among the entries used last. */
  visit?: boolean;
  /** How the training academy is entered, which is no page of the app. */
  academy?: AcademyRoad;
}

type Entry = Pick<ServerMenuItem, 'sourceName' | 'url'> & Partial<Pick<ServerMenuItem, 'id'>>;

/** Opens what stands behind an entry of the dealer's menu. */
export function openServerMenuItem(entry: Entry, { title, visit, academy }: Manner = {}) {
  const { id, sourceName, url } = entry;
  if (academy && sourceName?.includes('澜岳学堂')) return openAcademy(academy);
  if (visit) {
    const fields = { menuId: id, clientPlatform: 'app' };
    ask(api.custMenuVisit_addOrUpdatend_POST, fields, { options: { quiet: true } }).catch(() => {});
  }
  const target = menuTarget(url);
  if (!target) {
    notice({ title: '提示:', content: '未配置跳转链接，请联系管理员', ok: '确定' });
    return;
  }
  const params = title ? { ...target.params, title: sourceName } : target.params;
  NavigationService.navigate(target.route, params);
}
