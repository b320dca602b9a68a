import { bare, main, mallSite, refuse } from '../kit';
import type { World } from '../world';
import { sendSms, takeSms } from './signIn';

/** Shops are bound to the telephone of the dealer's own account. */
const bossPhone = (world: World, customerId: number) =>
  world.accounts.find(known => known.customerId === customerId && known.type === 'main')?.mobile ??
  '13800000099';

/** The online mall itself, which knows dealers by their customer id and needs no sign-in here. */
const site = mallSite({
  'POST /api/velmora/qvz/o2o/center/queryCustShopAccountList': ({ world, fields }) =>
    world.stores
      .filter(store => `${store.customerId}` === `${fields.kdvCustomerId}` && store.isExclusiveShop)
      .map(store => ({
        id: store.id,
        kdvId: store.kdvCode,
        kdvCustomerId: store.customerId,
        kdvCode: store.kdvCode,
        name: store.name,
        username: bossPhone(world, store.customerId),
        outerId: `VL${store.id}`,
        updatedAt: '2024-11-20T08:30:00',
        lastLogin: world.mallLogins.get(store.customerId) === store.kdvCode ? '1' : '0',
        isOpenAccountSuccess: '1',
        auditStatus: '1',
        extra: { loggedInAccounts: JSON.stringify([{ logged: 'demo01' }]) },
      })),
  'GET /api/velmora/user/login/v3': ({ world, fields }) => {
    const store = world.stores.find(known => known.kdvCode === fields.kdvShopId);
    if (!store) return bare({ message: '该门店未开通商城账号' });
    world.mallLogins.set(store.customerId, store.kdvCode);
    return bare({ id: 88000 + store.id, extra: { accessToken: `mall-${store.id}` } });
  },
});

export const mallSiteFamily = [
  ...site,
  ...main({
    'POST /shopPermission/sendCaptcha.nd': ({ world, fields }) => {
      sendSms(world, fields.mobilePhoneNumber, fields.mobilePhoneNumber, 'mall');
      return {};
    },
    'GET /shopPermission/judgeCaptcha.nd': ({ world, fields }) =>
      takeSms(world, fields.mobilePhoneNumber, 'mall', fields.captcha)
        ? { data: 1 }
        : refuse('验证码错误'),
  }),
];
