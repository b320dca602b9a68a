import { type Answer, accepts, NoAnswer, parseJson } from '../core/request';
import { session } from '../core/store';
import { type Exact, type Judgement, judgeAnswer, type Own, sendAndJudge } from './ask';
import { dmsEndpoints } from './dms';
import type { Endpoint, FieldsOf } from './endpoints';
import { relaysEndpoints } from './main/relays';
import type { AnswerOf, GatewayAnswers, MallAnswers, TerminalAnswers } from './operationAnswers';
import {
  type GatewayOperation,
  gatewayOperations,
  type MallService,
  type TerminalService,
} from './operations';
import type { OverdueStatement } from './records/statements';

/** These back ends also put values beside `data`, so callers get the whole accepted answer. */
type AnswerOptions = Pick<Judgement, 'ok' | 'otherwise' | 'reason'>;

const {
  wechatEntrance_entrancedo_POST: signedIn,
  wechatEntrance_freeEntrancedo_POST: freeEntrance,
} = dmsEndpoints;

type GatewayFields = Omit<FieldsOf<typeof signedIn>, 'method'>;

let operations: Set<string> | undefined;
function needsUser(operation: string) {
  operations ??= new Set(gatewayOperations.join(' ').split(' '));
  return operations.has(`${operation}+`);
}

/** The gateway may send an empty text instead of an answer. */
function decodeAnswer(answer: Answer, silent?: boolean): Answer {
  if (silent && answer === '') return { data: [] };
  const decodedAnswer = parseJson(answer);
  if (typeof decodedAnswer === 'string') throw new NoAnswer('系统异常');
  return decodedAnswer;
}

interface GatewayOptions extends AnswerOptions {
  /** Sends the dealer's account instead of the user's. */
  as?: 'dealer';
  /** For searches: an empty answer means that nothing was found. */
  silent?: boolean;
}

/** Calls the dealers' gateway. The given fields replace those of the session. */
export function dms<Operation extends GatewayOperation, Sent extends GatewayFields = object>(
  method: Operation,
  fields?: Exact<Sent, GatewayFields>,
  { as, silent, ...options }: GatewayOptions = {},
): Promise<AnswerOf<GatewayAnswers, Operation>> {
  const { account: user, kdvCode } = session();
  const account = as === 'dealer' ? kdvCode : user?.account;
  const entrance = method === 'findOwnerCodeByMaterialGroupCode' ? freeEntrance : signedIn;
  const request = entrance({
    method,
    account,
    kdvCode,
    ...(needsUser(method) && { userAccount: account }),
    loginType: 'CS',
    isNewRequest: true,
    ...fields,
  });
  return judgeAnswer(
    request.then(answer => decodeAnswer(answer, silent)),
    { ...options, pick: '' },
  );
}

/**
 * Submits an order or a transfer to the gateway, which refuses it if inventory statements are overdue. These
 * are returned as `overdue`, whatever the code of the answer is; they must be signed first.
 */
export async function submit<Operation extends GatewayOperation>(
  method: Operation,
  fields: GatewayFields,
  { as }: Pick<GatewayOptions, 'as'> = {},
): Promise<AnswerOf<GatewayAnswers, Operation> & { overdue?: OverdueStatement[] }> {
  const overdueIn = ({ data }: Answer) => data?.isExpeir && data.rsKcSheet?.length > 0;
  const answer: Answer = await dms(method, fields, {
    ok: reply => overdueIn(reply) || accepts(reply),
    as,
  });
  return overdueIn(answer) ? { ...answer, overdue: answer.data.rsKcSheet } : answer;
}

/** Calls the terminal and sales platform, where each service has its own fields. */
export const terminal = <Service extends TerminalService>(
  serviceCode: Service,
  fields: Record<string, unknown> = {},
  options: AnswerOptions = {},
): Promise<AnswerOf<TerminalAnswers, Service>> =>
  judgeAnswer(relaysEndpoints.pwx_pwxApind_POST({ isNewRequest: true, ...fields, serviceCode }), {
    ...options,
    pick: '',
  });

type MallFields = Omit<FieldsOf<typeof relaysEndpoints.pwx_pwxApi2api_POST>, 'serviceCode'>;

/** Calls the maker's online mall with the shop's session there. */
export const mall = <Service extends MallService, Sent extends MallFields = object>(
  serviceCode: Service,
  fields?: Exact<Sent, MallFields>,
  options: AnswerOptions = {},
): Promise<AnswerOf<MallAnswers, Service>> =>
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
  fields: Exact<Sent, Own<Fields>>,
  options: AnswerOptions = {},
): Promise<Payload> {
  const { ssoLoginToken, unionid, customer } = session();
  const sessionFields = { ssoLoginToken, unionId: unionid, customerCode: customer?.customerCode };
  return sendAndJudge(endpoint, { ...sessionFields, ...fields }, { ...options, pick: '' });
}

/** A page of the finance platform, which has the names of page number and page size swapped. */
export const financePage = (page: number, rows = 10) => ({ pageNo: rows, pageSize: page });
