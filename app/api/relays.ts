import { session } from '../core/store';
import { type Judgement, judgeAnswer, type Own, sendAndJudge } from './ask';
import type { Endpoint } from './endpoints';
import { relaysEndpoints } from './main/relays';
import type { Arguments, OnlyDeclared } from './onlyDeclared';
import type { AnswerOf, FieldsFor } from './operations';
import type { mallServices } from './services/mall';
import type { terminalServices } from './services/terminal';

/** These back ends also put values beside `data`, so callers get the whole accepted answer. */
type AnswerOptions = Pick<Judgement, 'ok' | 'otherwise' | 'reason'>;

type Terminal = typeof terminalServices;
type SentToTerminal<Name extends keyof Terminal> = FieldsFor<Terminal[Name]>;

/** Calls the terminal system through the main back end. */
export const terminal = <Name extends keyof Terminal, Sent>(
  serviceCode: Name,
  ...[fields, options]: Arguments<SentToTerminal<Name>, Sent, AnswerOptions>
): Promise<AnswerOf<Terminal[Name]>> =>
  judgeAnswer(relaysEndpoints.pwx_pwxApind_POST({ isNewRequest: true, ...fields, serviceCode }), {
    ...options,
    pick: '',
  });

type Mall = typeof mallServices;
type SentToMall<Name extends keyof Mall> = FieldsFor<Mall[Name]> & {
  msid?: string;
  isNewRequest?: boolean;
};

/** Calls the maker's online mall through the main back end, with the shop's session there. */
export const mall = <Name extends keyof Mall, Sent>(
  serviceCode: Name,
  ...[fields, options]: Arguments<SentToMall<Name>, Sent, AnswerOptions>
): Promise<AnswerOf<Mall[Name]>> =>
  judgeAnswer(
    relaysEndpoints.pwx_pwxApi2api_POST({
      msid: session().shopMsid,
      restful: null,
      extra: null,
      isNewRequest: true,
      ...fields,
      serviceCode,
    }),
    { ...options, pick: '' },
  );

/** Calls the finance platform, which needs the session in the body of each request. */
export function finance<Fields, Payload, Sent extends Own<Fields>>(
  endpoint: Endpoint<Fields, Payload>,
  fields: OnlyDeclared<Sent, Own<Fields>>,
  options: AnswerOptions = {},
): Promise<Payload> {
  const { ssoLoginToken, unionid, customer } = session();
  const sessionFields = { ssoLoginToken, unionId: unionid, customerCode: customer?.customerCode };
  return sendAndJudge(endpoint, { ...sessionFields, ...fields }, { ...options, pick: '' });
}

/** A page of the finance platform, which has the names of page number and page size swapped. */
export const financePage = (page: number, rows = 10) => ({ pageNo: rows, pageSize: page });
