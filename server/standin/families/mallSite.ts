import { bare, mallSite } from '../kit';

/** The online mall itself, which knows dealers by their customer id and needs no sign-in here. */
export const mallSiteFamily = mallSite({
  'POST /api/velmora/qvz/o2o/center/queryCustShopAccountList': ({ world, fields }) =>
    world.stores
      .filter(store => `${store.customerId}` === `${fields.kdvCustomerId}` && store.isExclusiveShop)
      .map(store => ({
        id: store.id,
        kdvId: store.kdvCode,
        kdvCustomerId: store.customerId,
        name: store.name,
        username: store.kdvCode,
        outerId: store.kdvCode,
        updatedAt: '2024-11-20T08:30:00',
        lastLogin: world.mallLogins.get(store.customerId) === store.kdvCode ? '1' : '0',
        isOpenAccountSuccess: '1',
        auditStatus: '1',
        mobile: '13800000001',
        extra: { loggedInAccounts: JSON.stringify([{ logged: 'demo01' }]) },
      })),
  'GET /api/velmora/user/login/v3': ({ world, fields }) => {
    const store = world.stores.find(known => known.kdvCode === fields.kdvShopId);
    if (!store) return bare({ message: '该门店未开通商城账号' });
    world.mallLogins.set(store.customerId, store.kdvCode);
    return bare({ id: 88000 + store.id, extra: { accessToken: `mall-${store.id}` } });
  },
});
