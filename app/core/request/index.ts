import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { isOffline } from '../../platform/network';
import { HostConfig, type HostRole } from '../HostConfig';
import { Toast } from '../kit';
import { session } from '../store';
import { BackendRefusal, isAcceptedCode, isWebPage, NoAnswer, NotSent } from './answers';
import { address, body, checkRequestParams, refuseUndeclared, type Values } from './encode';
import { type ClientPolicy, handleStatus, isRefusal } from './policies';
import { renewSession } from './renewSession';
import { requestId } from './requestId';
import { isInBackground, track } from './requestQueue';
import type { Answer, RequestOptions, RequestTemplate } from './types';

export * from './answers';
export * from './types';

// Also applies to requests that pages send with axios directly.
axios.defaults.timeout = 60_000;
// No back end needs this token, and looking for it would delay each request in browsers.
axios.defaults.withXSRFToken = false;

/** Headers can only contain ASCII, but the name of a device or an account may contain other characters. */
const ascii = (text: string) => text.replace(/[^ -~]+/g, encodeURIComponent);

/** The headers that identify the user. Those of the caller have priority, whatever their case is. */
export function sessionHeaders(callerHeaders: Record<string, string> = {}): Record<string, string> {
  const { account, ssoLoginToken, unionid, deviceinfo, appversion } = session();
  const headers: Record<string, string> = {
    loginplant: 'app',
    ssologintoken: ssoLoginToken,
    mobileId: ascii(unionid),
    unionId: ascii(unionid),
    deviceinfo: ascii(deviceinfo),
    appversion,
  };
  if (account?.account) headers.account = ascii(account.account);
  const ownHeaders = Object.entries(callerHeaders).flatMap(([name, value]) =>
    value ? [[name, ascii(value)] as const] : [],
  );
  const ownNames = new Set(ownHeaders.map(([name]) => name.toLowerCase()));
  const otherHeaders = Object.entries(headers).filter(
    ([name]) => !ownNames.has(name.toLowerCase()),
  );
  return Object.fromEntries([...ownHeaders, ...otherHeaders]);
}

interface Envelope {
  code?: unknown;
  msg?: unknown;
  status?: unknown;
}

/** The error for a refusal. Its message can be shown, and it has all fields of the answer. */
function refusalError(answer: Envelope): BackendRefusal {
  const { msg } = answer;
  const message = typeof msg === 'string' ? msg : JSON.stringify(msg ?? '');
  return Object.assign(new BackendRefusal(msg ? message : '发生错误'), answer, {
    name: 'Error',
    status: Number(answer.status ?? Number.NaN),
  });
}

/** Whether the caller checks the answer itself. A declared field or the body says so. */
function asksForRaw(template: RequestTemplate, values: Values, requestBody: unknown) {
  const declared = [...template.query, ...template.fields].some(f => f.name === 'isNewRequest');
  if (declared || template.open) return values.isNewRequest === true;
  if (typeof requestBody === 'string')
    return new URLSearchParams(requestBody).get('isNewRequest') === 'true';
  return (requestBody as Values | undefined)?.isNewRequest === true;
}

let lastMessageTime = Number.NEGATIVE_INFINITY;

/** Without a connection, all requests of a page fail at once and share one message. */
function showMessageOnce({ message }: Error) {
  const now = performance.now();
  // "Try again" in place of "sent" would make the user send a second time, for instance when only the page
  // behind the form couldn't be loaded again.
  if (now - lastMessageTime < 1000 || Toast.tellsSuccess()) return;
  lastMessageTime = now;
  Toast.fail(message);
}

async function send(request: AxiosRequestConfig, quiet?: boolean): Promise<AxiosResponse> {
  // The request is tried in any case, because a server on the same computer needs no network.
  const wasOffline = isOffline();
  try {
    return await track(() => axios.request({ ...request, validateStatus: () => true }));
  } catch {
    const failure = wasOffline && isOffline() ? new NotSent() : new NoAnswer();
    if (!quiet) showMessageOnce(failure);
    throw failure;
  }
}

/** Sends a request to a back end. Returns the answer, or throws an error with a message for users. */
export async function httpRequest(
  host: HostRole,
  policy: ClientPolicy,
  template: RequestTemplate,
  values: Values,
  options: RequestOptions,
): Promise<Answer> {
  const path = address(template, values);
  checkRequestParams(template, values);
  refuseUndeclared(template, values);
  const {
    notJson,
    verification,
    page,
    quiet = isInBackground(),
    keepsSession,
    ...config
  } = options;
  const data = body(template, values, options) ?? config.data;
  const headers = sessionHeaders(options.headers);
  const { ssoLoginToken } = session();

  const url = HostConfig[host] + path;
  const response = await send(
    { ...config, url, method: template.method, headers: { ...headers, ...requestId() }, data },
    quiet,
  );
  if (policy.renewsLogin) await renewSession().catch(console.log);
  const answer = response.data;
  if (response.status !== 200 && !isRefusal(response)) {
    const isOldLogin = ssoLoginToken !== session().ssoLoginToken;
    return handleStatus(policy, response, { isOldLogin, keepsSession });
  }
  if (isWebPage(answer) && !page) throw new NoAnswer('系统异常');
  if (notJson) return answer;
  if (verification) {
    const message = verification(answer);
    if (message) throw new BackendRefusal(message);
    return answer;
  }
  if (asksForRaw(template, values, data) || isAcceptedCode(answer?.code)) return answer;
  throw refusalError(answer);
}
