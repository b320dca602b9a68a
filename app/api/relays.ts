import { type Answer, accepts, decoded, NoAnswer } from '../core/request';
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

/** These back ends also answer outside of `data`: callers get the whole accepted answer. */
type Accepts = Pick<Judgement, 'ok' | 'otherwise' | 'reason'>;

const { wechatEntrance_entrancedo_POST: signedIn, wechatEntrance_freeEntrancedo_POST: free } =
  dmsEndpoints;

type GatewayFields = Omit<FieldsOf<typeof signedIn>, 'method'>;

let named: Set<string> | undefined;
function wantsName(operation: string) {
  named ??= new Set(gatewayOperations.join(' ').split(' '));
  return named.has(`${operation}+`);
}

/** The gateway may send an empty text instead of an answer. */
function readable(answer: Answer, silent?: boolean): Answer {
  if (silent && answer === '') return { data: [] };
  const read = decoded(answer);
  if (typeof read === 'string') throw new NoAnswer('系统异常');
  return read;
}

interface InName extends Accepts {
  /** Asks in the dealer's name rather than in that of the signed-in user. */
  as?: 'dealer';
  /** For searches: finding nothing shows no message. */
  silent?: boolean;
}

/** Asks the dealers' gateway. Given fields replace those of the session. */
export function dms<Operation extends GatewayOperation, Sent extends GatewayFields = object>(
  method: Operation,
  fields?: Exact<Sent, GatewayFields>,
  { as, silent, ...how }: InName = {},
): Promise<AnswerOf<GatewayAnswers, Operation>> {
  const { account: user, kdvCode } = session();
  const account = as === 'dealer' ? kdvCode : user?.account;
  const entrance = method === 'findOwnerCodeByMaterialGroupCode' ? free : signedIn;
  const asked = entrance({
    method,
    account,
    kdvCode,
    ...(wantsName(method) && { userAccount: account }),
    loginType: 'CS',
    isNewRequest: true,
    ...fields,
  });
  return judgeAnswer(
    asked.then(answer => readable(answer, silent)),
    { ...how, pick: '' },
  );
}

/**
 * Sends the gateway an order or a transfer. It refuses if inventory statements are overdue: these come
 * back to be signed first, whatever else the answer says.
 */
export async function submit<Operation extends GatewayOperation>(
  method: Operation,
  fields: GatewayFields,
  { as }: Pick<InName, 'as'> = {},
): Promise<AnswerOf<GatewayAnswers, Operation> & { overdue?: OverdueStatement[] }> {
  const overdueIn = ({ data }: Answer) => data?.isExpeir && data.rsKcSheet?.length > 0;
  const answer: Answer = await dms(method, fields, {
    ok: given => overdueIn(given) || accepts(given),
    as,
  });
  return overdueIn(answer) ? { ...answer, overdue: answer.data.rsKcSheet } : answer;
}

/** Asks the terminal and sales platform, whose services have fields of their own. */
export const terminal = <Service extends TerminalService>(
  serviceCode: Service,
  fields: Record<string, unknown> = {},
  how: Accepts = {},
): Promise<AnswerOf<TerminalAnswers, Service>> =>
  judgeAnswer(relaysEndpoints.pwx_pwxApind_POST({ isNewRequest: true, ...fields, serviceCode }), {
    ...how,
    pick: '',
  });

type MallFields = Omit<FieldsOf<typeof relaysEndpoints.pwx_pwxApi2api_POST>, 'serviceCode'>;

/** Asks the maker's online mall with this shop's mall session. */
export const mall = <Service extends MallService, Sent extends MallFields = object>(
  serviceCode: Service,
  fields?: Exact<Sent, MallFields>,
  how: Accepts = {},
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
    { ...how, pick: '' },
  );

/** Asks the finance platform, which needs the session in every body. */
export function finance<Fields, Payload, Sent extends Own<Fields>>(
  endpoint: Endpoint<Fields, Payload>,
  fields: Exact<Sent, Own<Fields>>,
  how: Accepts = {},
): Promise<Payload> {
  const { ssoLoginToken, unionid, customer } = session();
  const own = { ssoLoginToken, unionId: unionid, customerCode: customer?.customerCode };
  return sendAndJudge(endpoint, { ...own, ...fields }, { ...how, pick: '' });
}

/** A page of the finance platform, which has the names of page number and page size swapped. */
export const financePage = (page: number, rows = 10) => ({ pageNo: rows, pageSize: page });
