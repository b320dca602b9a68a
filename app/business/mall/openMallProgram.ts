import { HostConfig } from '../../core/HostConfig';
import { settings } from '../../core/settings';
import { session } from '../../core/store';
import { wechat } from '../../platform/wechat';
import { enterMall } from './enterMall';

const startPage = 'pkg_entry/pages/transit?tsType=0007&tsLogin=0&from=0_1&source=QVZ';

/** Signs in to the online mall, and opens its mini program. */
export async function openMallProgram() {
  const shop = await enterMall();
  if (!shop) return;
  const { shopMsid, shopUserId, customer, account } = session();
  const params = {
    shopId: shop.kdvId,
    userId: shopUserId,
    msid: shopMsid,
    kdvCustomerId: customer?.id,
    mobile: account?.mobile ?? '',
    userAccountType: account?.type ?? '',
  };
  // The mini program doesn't decode these values, so they must not be encoded.
  const query = Object.entries(params).map(([name, value]) => `&${name}=${value}`);
  await wechat.openProgram(settings.mallProgram, startPage + query.join(''), HostConfig.dev);
}
