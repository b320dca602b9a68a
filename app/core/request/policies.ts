import type { AxiosResponse } from 'axios';
import { type Ending, leaveSession } from '../leaveSession';
import { ShownError } from '../ShownError';
import { BackendRefusal, isWebPage, NoAnswer, parseJson, reasonIn, refuses } from './answers';

/** How a back end's answers with another status than 200 are read, and whether old logins are renewed. */
export interface ClientPolicy {
  /** Signs in again by itself when the last sign-in was 20 days ago. */
  renews: boolean;
  /** Is this answer about the login, and what becomes of the call then? */
  login(answer: AxiosResponse): 'empty' | 'failure' | undefined;
  leaves: Ending;
  /** "answer": errors carry the whole answer, in which pages see that the login has ended. */
  tells: 'answer' | 'status';
}

const success = (status: number) => status >= 200 && status < 300;
const code400 = (answer: AxiosResponse) => Number(answer.data?.code) === 400;

export const mainPolicy: ClientPolicy = {
  renews: true,
  login: answer => (code400(answer) ? 'empty' : undefined),
  leaves: 'expired',
  tells: 'status',
};

export const secondaryPolicy: ClientPolicy = {
  renews: false,
  login: answer => (success(answer.status) && code400(answer) ? 'empty' : undefined),
  leaves: 'expired',
  tells: 'answer',
};

export const rebatePolicy: ClientPolicy = {
  renews: false,
  login: answer => {
    if (answer.status === 401) return 'empty';
    return answer.status === 400 && code400(answer) ? 'failure' : undefined;
  },
  leaves: 'rebate',
  tells: 'answer',
};

const loginOver = /请登录|账号已在其他地方登陆/;

/** Back ends refuse with a status of their own too: with a code and a reason it is read as any other. */
export function isRefusal({ status, data }: AxiosResponse): boolean {
  const answer = parseJson(data);
  const reason = reasonIn(answer);
  return status < 500 && refuses(answer) && !!answer.code && !!reason && !loginOver.test(reason);
}

/** What page frames learn beside the message when a secondary back end answers with such a status. */
export interface HttpFailure extends Error {
  response: AxiosResponse;
  /** It was asked with a login that is no longer in use. */
  late: boolean;
}

/** Whether the login with which a request was sent is still valid. */
interface LoginState {
  /** The user has signed out or in again meanwhile: what the answer says of the login is old. */
  late: boolean;
  keepsSession?: boolean;
}

/** The end of a call whose answer came with another status than 200, and is no plain refusal. */
export function handleStatus(
  policy: ClientPolicy,
  response: AxiosResponse,
  { late, keepsSession }: LoginState,
): undefined {
  const { status, data } = response;
  const login = policy.login(response);
  const reason = status === 401 ? '请登录' : (reasonIn(parseJson(data)) ?? '');
  const over = loginOver.test(reason);
  if (login && over) {
    if (keepsSession) throw new BackendRefusal(reason);
    if (!late) leaveSession(policy.leaves, reason);
    if (login === 'empty') return undefined;
  }
  // Signed out, or refused by the back end with a status of 4xx: the request has done nothing.
  const refused = over || (status >= 400 && status < 500 && !isWebPage(data));
  const Failure = refused ? BackendRefusal : NoAnswer;
  const message = `服务器发生错误${status}`;
  if (policy.tells === 'status') throw new Failure(message);
  const failure =
    login && over ? new ShownError('请登录', 'silent') : new Failure(over ? '请登录' : message);
  throw Object.assign(failure, { response, late });
}
