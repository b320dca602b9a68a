import type { AxiosResponse } from 'axios';
import { type Ending, leaveSession } from '../leaveSession';

/** How a back end's client takes an answer whose status is not 200, and a login grown old. */
export interface Policy {
  /** Signs in again by itself when the last sign-in lies 20 days back. */
  renews: boolean;
  /** Is this answer about the login, and what becomes of the call then? */
  login(answer: AxiosResponse): 'empty' | 'failure' | undefined;
  leaves: Ending;
  /** Hands other statuses to the caller with the whole answer, or as a text that can be shown. */
  tells: 'answer' | 'status';
}

/** The HTTP answer as a failure without a text of its own. */
export class HttpFailure extends Error {
  constructor(
    readonly response: AxiosResponse,
    /** It was asked with a login that is no longer in use. */
    readonly late: boolean,
  ) {
    super('');
  }
}

const success = (status: number) => status >= 200 && status < 300;
const code400 = (answer: AxiosResponse) => Number(answer.data?.code) === 400;

export const mainPolicy: Policy = {
  renews: true,
  login: answer => (code400(answer) ? 'empty' : undefined),
  leaves: 'expired',
  tells: 'status',
};

export const secondaryPolicy: Policy = {
  renews: false,
  login: answer => (success(answer.status) && code400(answer) ? 'empty' : undefined),
  leaves: 'expired',
  tells: 'answer',
};

export const rebatePolicy: Policy = {
  renews: false,
  login: answer => {
    if (answer.status === 401) return 'empty';
    return answer.status === 400 && code400(answer) ? 'failure' : undefined;
  },
  leaves: 'rebate',
  tells: 'answer',
};

/**
 * The end of a call whose answer came with another status than 200. What it says of the login counts
 * only while that login is the one in use: the user may have signed out or in again meanwhile.
 */
export function unknownStatus(policy: Policy, answer: AxiosResponse, current: boolean): undefined {
  const { status, data } = answer;
  const login = policy.login(answer);
  if (login) {
    const message = status === 401 ? '请登录' : String(data?.msg ?? '');
    if (/请登录|账号已在其他地方登陆/.test(message)) {
      if (current) leaveSession(policy.leaves, message);
    } else if (message) console.log(message);
    if (login === 'empty') return undefined;
  }
  if (policy.tells === 'answer' && !success(status)) throw new HttpFailure(answer, !current);
  throw new Error(`服务器发生错误${status}`);
}
