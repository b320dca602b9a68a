import type { AxiosResponse } from 'axios';
import { type Ending, leaveSession } from '../leaveSession';
import { ShownError } from '../ShownError';
import { BackendRefusal, isWebPage, NoAnswer, parseJson, reasonIn, refuses } from './answers';

/** How answers of a back end with another status than 200 are handled, and whether old logins are renewed. */
export interface ClientPolicy {
  /** Signs in again in the background if the last sign-in was 20 days ago. */
  renewsLogin: boolean;
  /**
   * Whether an answer means that the login has ended, and whether the request then returns nothing or
   * throws.
   */
  checkLogin(answer: AxiosResponse): 'empty' | 'failure' | undefined;
  ending: Ending;
  /** "answer": errors contain the whole answer, so that pages can see that the login has ended. */
  errorContent: 'answer' | 'status';
}

const isSuccess = (status: number) => status >= 200 && status < 300;
const hasCode400 = ({ data }: AxiosResponse) => Number(parseJson(data)?.code) === 400;

export const mainPolicy: ClientPolicy = {
  renewsLogin: true,
  checkLogin: answer => (hasCode400(answer) ? 'empty' : undefined),
  ending: 'expired',
  errorContent: 'status',
};

export const secondaryPolicy: ClientPolicy = {
  renewsLogin: false,
  checkLogin: answer => (isSuccess(answer.status) && hasCode400(answer) ? 'empty' : undefined),
  ending: 'expired',
  errorContent: 'answer',
};

export const rebatePolicy: ClientPolicy = {
  renewsLogin: false,
  checkLogin: answer => {
    if (answer.status === 401) return 'empty';
    return answer.status === 400 && hasCode400(answer) ? 'failure' : undefined;
  },
  ending: 'rebate',
  errorContent: 'answer',
};

const loginOverMessage = /请登录|账号已在其他地方登陆/;

/**
 * Back ends also refuse with other statuses than 200. With a code and a reason, such an answer is read like
 * any other refusal.
 */
export function isRefusal({ status, data }: AxiosResponse): boolean {
  const answer = parseJson(data);
  const reason = reasonIn(answer);
  return (
    status < 500 && refuses(answer) && !!answer.code && !!reason && !loginOverMessage.test(reason)
  );
}

/** The error of a secondary back end, from which `Detail` and `List` see that the login has ended. */
export interface HttpFailure extends Error {
  response: AxiosResponse;
  /** The request was sent with a login that is no longer used. */
  isOldLogin: boolean;
}

/** Whether the login with which a request was sent is still valid. */
interface LoginState {
  /** The user has signed out or in again meanwhile, so the answer is about an old login. */
  isOldLogin: boolean;
  keepsSession?: boolean;
}

/** Handles an answer with another status than 200 that is not a normal refusal. */
export function handleStatus(
  policy: ClientPolicy,
  response: AxiosResponse,
  { isOldLogin, keepsSession }: LoginState,
): undefined {
  const { status, data } = response;
  const login = policy.checkLogin(response);
  const reason = status === 401 ? '请登录' : (reasonIn(parseJson(data)) ?? '');
  const isLoginOver = loginOverMessage.test(reason);
  if (login && isLoginOver) {
    if (keepsSession) throw new BackendRefusal(reason);
    if (!isOldLogin) leaveSession(policy.ending, reason);
    if (login === 'empty') return undefined;
  }
  // The login has ended, or the request was too large (413), or the back end refused with another status of
  // 4xx: the request had no effect.
  const isRefused =
    isLoginOver || status === 413 || (status >= 400 && status < 500 && !isWebPage(data));
  const Failure = isRefused ? BackendRefusal : NoAnswer;
  const message = `服务器发生错误${status}`;
  if (policy.errorContent === 'status') throw new Failure(message);
  const failure =
    login && isLoginOver
      ? new ShownError('请登录', 'silent')
      : new Failure(isLoginOver ? '请登录' : message);
  throw Object.assign(failure, { response, isOldLogin });
}
