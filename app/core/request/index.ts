import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { HostConfig, type HostRole } from '../HostConfig';
import { Toast } from '../kit';
import { session } from '../store';
import { BackendRefusal, isAcceptedCode, isWebPage, NoAnswer } from './answers';
import { address, body, checkRequestParams, refuseUndeclared, type Values } from './encode';
import { type ClientPolicy, handleStatus, isRefusal } from './policies';
import { renewSession } from './renewSession';
import { requestId } from './requestId';
import { isInBackground, track } from './requestQueue';
import type { Answer, RequestOptions, RequestTemplate } from './types';

export * from './answers';
export * from './types';

// Requests that screens send by themselves wait no longer either.
axios.defaults.timeout = 60_000;
// No back end needs this token, and a browser delays every request to look for it.
axios.defaults.withXSRFToken = false;

/** Headers carry ASCII only; a device's brand, its number or an account's name may hold more. */
const ascii = (text: string) => text.replace(/[^ -~]+/g, encodeURIComponent);

/** The headers that tell the back ends who asks; the caller's own win, in whatever case. */
export function sessionHeaders(own: Record<string, string> = {}): Record<string, string> {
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
  const given = Object.entries(own).flatMap(([name, value]) =>
    value ? [[name, ascii(value)] as const] : [],
  );
  const taken = new Set(given.map(([name]) => name.toLowerCase()));
  const added = Object.entries(headers).filter(([name]) => !taken.has(name.toLowerCase()));
  return Object.fromEntries([...given, ...added]);
}

interface Envelope {
  code?: unknown;
  msg?: unknown;
  status?: unknown;
}

/** The refusal as an error: its message can be shown, and it carries every field of the answer. */
function refusal(answer: Envelope): BackendRefusal {
  const { msg } = answer;
  const message = typeof msg === 'string' ? msg : JSON.stringify(msg ?? '');
  return Object.assign(new BackendRefusal(msg ? message : '发生错误'), answer, {
    name: 'Error',
    status: Number(answer.status ?? Number.NaN),
  });
}

/** Whether the caller reads the answer itself, as a declared field or its own body says. */
function asksForRaw(template: RequestTemplate, values: Values, sent: unknown) {
  const declared = [...template.query, ...template.fields].some(f => f.name === 'isNewRequest');
  if (declared || template.open) return values.isNewRequest === true;
  if (typeof sent === 'string') return new URLSearchParams(sent).get('isNewRequest') === 'true';
  return (sent as Values | undefined)?.isNewRequest === true;
}

let lastTold = Number.NEGATIVE_INFINITY;

/** Without a connection all requests of a page fail together: they share one message. */
function tellNoAnswer() {
  const now = performance.now();
  if (now - lastTold < 1000) return;
  lastTold = now;
  Toast.fail('请求超时');
}

async function exchange(request: AxiosRequestConfig, quiet?: boolean): Promise<AxiosResponse> {
  try {
    return await track(() => axios.request({ ...request, validateStatus: () => true }));
  } catch {
    if (!quiet) tellNoAnswer();
    throw new NoAnswer();
  }
}

/** One request to a back end: the answer, or an error whose message can be shown. */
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
  const response = await exchange(
    { ...config, url, method: template.method, headers: { ...headers, ...requestId() }, data },
    quiet,
  );
  if (policy.renews) await renewSession().catch(console.log);
  const answer = response.data;
  if (response.status !== 200 && !isRefusal(response)) {
    const late = ssoLoginToken !== session().ssoLoginToken;
    return handleStatus(policy, response, { late, keepsSession });
  }
  if (isWebPage(answer) && !page) throw new NoAnswer('系统异常');
  if (notJson) return answer;
  if (verification) {
    const message = verification(answer);
    if (message) throw new BackendRefusal(message);
    return answer;
  }
  if (asksForRaw(template, values, data) || isAcceptedCode(answer?.code)) return answer;
  throw refusal(answer);
}
