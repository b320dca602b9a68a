import type { RequestOptions } from './request/types';
import type { AccountRecord, CustomerRecord, LoginParam, Organization } from './store/records';

export interface LoginResult {
  sessionid: string;
  ssoLoginToken: string;
  basePartInfo?: { id: string | number; name: string }[] | null;
  zyPartInfo: unknown[];
  fxPartInfo: unknown[];
  account: AccountRecord;
  customer: CustomerRecord;
  organizationList?: Organization[] | null;
  isAgentOperator?: string;
  showOperatorCore?: string;
  showExclusiveCore?: string;
  xsOpenId?: string;
  masterSecret?: string;
}

type Call<Fields, Answer = unknown> = (
  fields: Fields,
  options?: RequestOptions,
) => Promise<Answer | undefined>;

interface CoreCalls {
  appLoginnd_POST: Call<
    LoginParam & { password?: string; mobileName?: string; cid?: string },
    LoginResult
  >;
  appPingnd_POST: Call<{
    account: string;
    ssologintoken: string;
    loginplant: string;
    mobileid: string;
    cid: string;
  }>;
  menu_listnd_GET: Call<{ pageNo: number; pageSize: number; loginPlant: string }>;
  cart_getCartNumnd_GET: Call<{ loginType: string }>;
  appVersionnd_POST: Call<
    { apptype: string },
    { code0: number; info?: { version?: string; appurl?: string; codepush?: string } }
  >;
}

/** Options for requests in the background: no messages for users, and a short timeout. */
export const backgroundOptions: RequestOptions = {
  timeout: 10_000,
  quiet: true,
  keepsSession: true,
};

/** The few requests that the core itself sends. `app/api` adds them when it is loaded. */
export const backEnd = {} as CoreCalls;
