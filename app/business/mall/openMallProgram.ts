import { HostConfig } from '../../core/HostConfig';
import { settings } from '../../core/settings';
import { session } from '../../core/store';
import { wechat } from '../../platform/wechat';
import { enterMall } from './enterMall';

const entrance = 'pkg_entry/pages/transit?tsType=0007&tsLogin=0&from=0_1&source=QVZ';

/** Signs in to the online mall and goes on in its mini program. */
export async function openMallProgram() {
  const shop = await enterMall();
  if (!shop) return;
  const { shopMsid, shopUserId, customer, account } = session();
  const visitor = {
    shopId: shop.kdvId,
    userId: shopUserId,
    msid: shopMsid,
    kdvCustomerId: customer?.id,
    mobile: account?.mobile ?? '',
    userAccountType: account?.type ?? '',
  };
  // The program reads the values as they are, so nothing is encoded.
  const query = Object.entries(visitor).map(([name, value]) => `&${name}=${value}`);
  await wechat.openProgram(settings.mallProgram, entrance + query.join(''), HostConfig.dev);
}
