import { MainApiClient as api, ask } from '../../api';
import { NavigationService, type RouteName, type Target } from '../../core/NavigationService';
import { notice } from '../../core/popups/dialogs';
import type { ServerMenuItem } from '../../core/store';
import { type AcademyEntry, openAcademy } from './academy';
import { parseQuery } from './query';

/** The target of a menu entry's address: a route, and the page's params as a query. */
export function menuTarget(url?: string): Target | undefined {
  const [name = '', query] = url?.split('?') ?? [];
  if (query) return { route: name as RouteName, params: parseQuery(query) };
  return url ? { route: url as RouteName } : undefined;
}

interface OpenOptions {
  /** Shows the entry's name as the page's title. */
  title?: boolean;
  /** Adds the entry to those used recently. */
  visit?: boolean;
  /** Where the user has opened the menu. Only needed for the training academy, which isn't a page of the app. */
  academy?: AcademyEntry;
}

type Entry = Pick<ServerMenuItem, 'sourceName' | 'url'> & Partial<Pick<ServerMenuItem, 'id'>>;

/** Opens an entry of the dealer's menu. */
export function openServerMenuItem(entry: Entry, { title, visit, academy }: OpenOptions = {}) {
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
