import { MainApiClient as api, ask, dashboardPage } from '../../../api';
import { enterMall, NavigationService, openServerMenuItem } from '../../../ComponentLibrary';
import { menuSections } from '../../../core/CommonUtils';
import { rememberPage } from '../../../core/inFront';
import { channel2 } from '../../../core/PlatformFlags';
import { type ServerMenuItem, session } from '../../../core/store';
import { device } from '../../../platform/device';

function log({ sourceName }: ServerMenuItem) {
  const menuEntry = menuSections()
    .filter(section => Number(section.level) === 0)
    .flatMap(section => section.subMenuList ?? [])
    .find(entry => entry.sourceName === sourceName);
  if (!menuEntry) return;
  const system = `${channel2}/${device.appVersion}`;
  const visit = {
    menuName: menuEntry.sourceName,
    routePath: menuEntry.url,
    system,
    brower: 'app/1.0',
  };
  ask(api.log_writeLognd_GET, visit, { options: { quiet: true } }).catch(() => {});
}

async function openStockDashboard(title?: string) {
  const ifStillHere = rememberPage();
  const request = dashboardPage({ works: 'inventory', custCode: session().kdvCode });
  const url = await request.catch(() => undefined);
  if (url) ifStillHere(() => NavigationService.navigate('StoreDetailWebView', { url, title }));
}

async function openMall() {
  const shop = await enterMall();
  if (shop) NavigationService.navigate('O2OCenter', { title: 'O2O中心', kdvId: shop.kdvId });
}

/** Opens an entry of the menu: a page, a dashboard, the online mall or the training academy. */
export function openEntry(entry: ServerMenuItem) {
  log(entry);
  if (entry.url?.includes('Repertoryreport')) return openStockDashboard(entry.sourceName);
  if (entry.url?.includes('O2OCenter')) return openMall();
  return openServerMenuItem(entry, { title: true, visit: true, academy: 'mine' });
}
