import { type Answer, accepts, decoded, NoAnswer } from '../core/request';
import { session } from '../core/store';
import { ask, type Judgement, judge, type Own } from './ask';
import { dmsEndpoints } from './dms';
import type { Endpoint, FieldsOf } from './endpoints';
import { relaysEndpoints } from './main/relays';
import {
  type GatewayOperation,
  gatewayOperations,
  type MallService,
  type TerminalService,
} from './operations';

/** These back ends answer beside `data` too: callers get the whole accepted answer. */
type Accepts = Pick<Judgement, 'ok' | 'otherwise' | 'reason'>;

const { wechatEntrance_entrancedo_POST: signedIn, wechatEntrance_freeEntrancedo_POST: free } =
  dmsEndpoints;

type GatewayFields = Omit<FieldsOf<typeof signedIn>, 'method'>;

let named: Set<string> | undefined;
function wantsName(operation: string) {
  named ??= new Set(gatewayOperations.join(' ').split(' '));
  return named.has(`${operation}+`);
}

/** A text of the gateway's in which no answer stands is none. */
function readable(answer: Answer, silent?: boolean): Answer {
  if (silent && answer === '') return { data: [] };
  const read = decoded(answer);
  if (typeof read === 'string') throw new NoAnswer('系统异常');
  return read;
}

interface InName extends Accepts {
  /** Asks in the dealer's name rather than in that of the signed-in user. */
  as?: 'dealer';
  /** A search that says nothing when it has found nothing. */
  silent?: boolean;
}

/** Asks the dealers' gateway. Fields that are given take the place of the session's own. */
export function dms<Whole = Answer>(
  method: GatewayOperation,
  fields: GatewayFields = {},
  { as, silent, ...how }: InName = {},
): Promise<Whole> {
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
  return judge(
    asked.then(answer => readable(answer, silent)),
    { ...how, pick: '' },
  );
}

/**
 * Hands the gateway an order or a transfer. Inventory statements that are overdue block it, and
 * come back to be signed first, whatever else the answer says.
 */
export async function submit(
  method: GatewayOperation,
  fields: GatewayFields,
  { as }: Pick<InName, 'as'> = {},
): Promise<Answer> {
  const overdueIn = ({ data }: Answer) => data?.isExpeir && data.rsKcSheet?.length > 0;
  const answer = await dms(method, fields, {
    ok: given => overdueIn(given) || accepts(given),
    as,
  });
  return overdueIn(answer) ? { ...answer, overdue: answer.data.rsKcSheet } : answer;
}

/** Asks the terminal and sales platform, which reads whatever fields its service has. */
export const terminal = <Whole = Answer>(
  serviceCode: TerminalService,
  fields: Record<string, unknown> = {},
  how: Accepts = {},
): Promise<Whole> =>
  judge(relaysEndpoints.pwx_pwxApind_POST({ isNewRequest: true, ...fields, serviceCode }), {
    ...how,
    pick: '',
  });

type MallFields = Omit<FieldsOf<typeof relaysEndpoints.pwx_pwxApi2api_POST>, 'serviceCode'>;

/** Asks the maker's online mall with this shop's mall session. */
export const mall = <Whole = Answer>(
  serviceCode: MallService,
  fields: MallFields = {},
  how: Accepts = {},
): Promise<Whole> =>
  judge(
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

/** Asks the finance platform, which wants the session in every body. */
export function finance<Fields, Whole = Answer>(
  endpoint: Endpoint<Fields>,
  fields: Own<Fields>,
  how: Accepts = {},
): Promise<Whole> {
  const { ssoLoginToken, unionid, customer } = session();
  const own = { ssoLoginToken, unionId: unionid, customerCode: customer?.customerCode };
  return ask(endpoint, { ...own, ...fields }, { ...how, pick: '' });
}

/** A page of the finance platform, which has the two names the wrong way round. */
export const financePage = (page: number, rows = 10) => ({ pageNo: rows, pageSize: page });
