import axios, { isAxiosError } from 'axios';
import { HostConfig } from '../core/HostConfig';
import { failureIn, isWebPage, NoAnswer, reasonIn, refuses } from '../core/request';
import { ShownError } from '../core/ShownError';
import { settings } from '../core/settings';
import { session, setUserInfo } from '../core/store';
import { newUuid } from '../platform/uuid';
import { judgeAnswer } from './ask';
import { type Option, optionsOf } from './options';
import type { Id } from './records/common';

export interface MallShopAccount {
  id: Id;
  /** The ids of the store and of its dealer in the maker's customer system. */
  kdvId: Id;
  kdvCustomerId: Id;
  kdvCode?: string;
  name?: string;
  outerId?: string | null;
  /** The phone number that the account is bound to. */
  username?: Id;
  /** "1": the shop is open; anything else: its onboarding isn't finished. */
  isOpenAccountSuccess?: string | number;
  /** "1": its payment details are under review. */
  auditStatus?: string | number;
  lastLogin?: string | number;
  updatedAt?: string;
  extra?: { loggedInAccounts?: string };
}

interface MallLogin {
  /** The id of the new session, which the app chooses. */
  msid: string;
  id: Id;
  /** Missing if the login was refused. */
  extra?: { accessToken: string };
  message?: string;
}

const form = { 'Content-Type': 'application/x-www-form-urlencoded' };

/** Throws the reason in the mall's answer. A 401 of the mall doesn't mean that the portal's session has ended. */
function throwRefusal(error: unknown): never {
  const reason = isAxiosError(error) && reasonIn(error.response?.data);
  throw reason ? new ShownError(reason) : new NoAnswer();
}

/** A web page instead of an answer comes from a server in between, not from the mall. */
function contentOf<Answer>(answer: { data: Answer }): Answer {
  if (isWebPage(answer.data)) throw new NoAnswer('系统异常');
  return answer.data;
}

/** The ways in which shops can dispose of their customers' old appliances. */
const recyclingUrl = () => `${HostConfig.shophost}${settings.mallRecycling}`;

/** The mall's own site, with sessions and answer codes of its own. */
export const ShopMallSession = {
  generateUUID: (separator = '-') => newUuid().replaceAll('-', separator),

  /** The accounts of all stores of a dealer; if there are none, the mall sends no list. */
  async queryCustShopAccountList(kdvCustomerId: Id): Promise<{ data: MallShopAccount[] }> {
    const data = await axios
      .post(
        `${HostConfig.shophost}api/velmora/qvz/o2o/center/queryCustShopAccountList`,
        // Without `data` the HTTP client would drop the content type.
        null,
        { params: { kdvCustomerId }, headers: form, withCredentials: true },
      )
      .then(contentOf, throwRefusal);
    if (refuses(data)) throw failureIn(data);
    return { data: Array.isArray(data) ? data : [] };
  },

  /** Signs in to the mall for one store, or throws its refusal. The app's own session doesn't change yet. */
  async loginV3(kdvCustomerId: Id, kdvShopId: Id, kdvAccount = ''): Promise<MallLogin> {
    const msid = ShopMallSession.generateUUID();
    const login = await axios
      .get<MallLogin>(`${HostConfig.shophost}api/velmora/user/login/v3`, {
        params: { kdvShopId, kdvCustomerId, kdvAccount },
        headers: { ...form, msid },
        data: null,
      })
      .then(contentOf, throwRefusal);
    if (!login.extra && login.message) throw new ShownError(login.message);
    return { ...login, msid };
  },

  /** Signs in and switches to that store's session; after a refusal nothing changes. */
  async adminLoginShop<Shop extends Pick<MallShopAccount, 'kdvCustomerId' | 'kdvId'>>(
    shop: Shop,
    defaultMessage = '登录失败',
  ) {
    const { kdvCustomerId, kdvId } = shop;
    const { account, shopKdvId } = session();
    const login = await ShopMallSession.loginV3(kdvCustomerId, kdvId, account?.account);
    if (!login.extra) throw new ShownError(defaultMessage);
    const current = session();
    // Meanwhile the user may have signed out, or chosen another shop.
    if (current.account?.account !== account?.account || current.shopKdvId !== shopKdvId)
      throw new ShownError('', 'silent');
    setUserInfo({
      shopMsid: login.msid,
      shopUserId: login.id,
      shopAccessToken: login.extra.accessToken,
      shopIsLogin: true,
      shopKdvId: `${kdvId}`,
    });
    return shop;
  },

  /** The kinds of taxpayer that a shop can be; they are the same for all shops. */
  async taxTypes(): Promise<Option[]> {
    const { data } = await axios.get(
      `${HostConfig.shophost}api/velmora/o2o/customer/detail/taxTypes`,
    );
    return optionsOf(data, { key: 'id' });
  },

  /** Who disposes of old appliances; "1": the shop itself, anything else: a collector. */
  shopTradeIn: (kdvCode: string): Promise<Id | undefined> =>
    judgeAnswer(axios.get(recyclingUrl(), { params: { kdvCode } }).then(contentOf, throwRefusal), {
      ok: [0],
      pick: 'data.recyclingType',
    }),

  shopRecyclingType: (kdvCode: string, recyclingType: string) =>
    judgeAnswer(
      axios.post(recyclingUrl(), { kdvCode, recyclingType }).then(contentOf, throwRefusal),
      {
        ok: [0],
        otherwise: '修改失败',
      },
    ),
};
