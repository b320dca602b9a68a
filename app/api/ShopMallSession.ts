import axios, { type AxiosResponse } from 'axios';
import { HostConfig } from '../core/HostConfig';
import { session, setUserInfo } from '../core/store';
import type { Id } from './records/common';

/** A store's account in the maker's online mall. */
export interface MallShopAccount {
  id: Id;
  /** The store in the maker's customer system, and the dealer that it belongs to. */
  kdvId: Id;
  kdvCustomerId: Id;
  kdvCode?: string;
  name?: string;
  outerId?: string;
  /** The telephone that the account is bound to. */
  username?: string;
  /** "1": the shop is open; anything else: its onboarding isn't finished. */
  isOpenAccountSuccess?: string | number;
  /** "1": what it stated for payments is under review. */
  auditStatus?: string | number;
  lastLogin?: string | number;
  updatedAt?: string;
  extra?: { loggedInAccounts?: string };
}

interface MallLogin {
  id: Id;
  /** Only an accepted login has it. */
  extra?: { accessToken: string };
  message?: string;
}

const form = { 'Content-Type': 'application/x-www-form-urlencoded' };

/** A new identifier in the form of a random UUID. */
export function generateUUID(separator = '-') {
  let time = Date.now();
  return ['xxxxxxxx', 'xxxx', '4xxx', 'yxxx', 'xxxxxxxxxxxx']
    .join(separator)
    .replace(/[xy]/g, place => {
      const digit = Math.floor((time + Math.random() * 16) % 16);
      time = Math.floor(time / 16);
      return (place === 'x' ? digit : (digit & 3) | 8).toString(16);
    });
}

/** The mall answers for itself: neither the portal's session nor its codes count there. */
export const ShopMallSession = {
  generateUUID,

  /** The accounts of all of a dealer's stores; for a dealer without any the mall sends no list. */
  async queryCustShopAccountList(kdvCustomerId: Id): Promise<AxiosResponse<MallShopAccount[]>> {
    const answer = await axios.post(
      `${HostConfig.shophost}api/velmora/qvz/o2o/center/queryCustShopAccountList`,
      undefined,
      { params: { kdvCustomerId }, headers: form, withCredentials: true },
    );
    return { ...answer, data: Array.isArray(answer.data) ? answer.data : [] };
  },

  /** Signs an account in for one store; the new session's id is kept whatever comes of it. */
  loginV3(kdvCustomerId: Id, kdvShopId: Id, kdvAccount = ''): Promise<AxiosResponse<MallLogin>> {
    const msid = generateUUID();
    setUserInfo({ shopMsid: msid });
    return axios.get(`${HostConfig.shophost}api/velmora/user/login/v3`, {
      params: { kdvShopId, kdvCustomerId, kdvAccount },
      headers: { ...form, msid },
    });
  },

  /** Signs in and keeps the session; `then` follows only an accepted login. */
  async adminLoginShop(shop: MallShopAccount, then: (shop: MallShopAccount) => void) {
    const { loginV3 } = ShopMallSession;
    const asked = loginV3(shop.kdvCustomerId, shop.kdvId, session().account?.account);
    const answer = await asked.catch(() => undefined);
    if (!answer?.data?.extra) return;
    keepMallLogin(answer.data);
    then(shop);
  },
};

export const keepMallLogin = ({ id, extra }: MallLogin) =>
  setUserInfo({ shopUserId: id, shopAccessToken: extra?.accessToken, shopIsLogin: true });
