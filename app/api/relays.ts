import type { Answer } from '../core/request';
import { session } from '../core/store';
import { type Judgement, judge } from './ask';
import { dmsEndpoints } from './dms';
import type { FieldsOf } from './endpoints';
import { relaysEndpoints } from './main/relays';
import {
  type GatewayOperation,
  gatewayOperations,
  type MallService,
  type TerminalService,
} from './operations';

/** These back ends answer beside `data` too: callers get the whole accepted answer. */
type Accepts = Pick<Judgement, 'ok'>;

const { wechatEntrance_entrancedo_POST: signedIn, wechatEntrance_freeEntrancedo_POST: free } =
  dmsEndpoints;

type GatewayFields = Omit<FieldsOf<typeof signedIn>, 'method'>;

let named: Set<string> | undefined;
function wantsName(operation: string) {
  named ??= new Set(gatewayOperations.join(' ').split(' '));
  return named.has(`${operation}+`);
}

/** The gateway sends its answer as a text that holds JSON. */
function decoded(answer: Answer): Answer {
  if (typeof answer !== 'string') return answer;
  try {
    return JSON.parse(answer);
  } catch {
    throw new Error('系统异常');
  }
}

/** Asks the dealers' gateway. Fields that are given take the place of the session's own. */
export function dms<Whole = Answer>(
  method: GatewayOperation,
  fields: GatewayFields = {},
  { ok }: Accepts = {},
): Promise<Whole> {
  const { account, kdvCode } = session();
  const entrance = method === 'findOwnerCodeByMaterialGroupCode' ? free : signedIn;
  const asked = entrance({
    method,
    account: account?.account,
    kdvCode,
    ...(wantsName(method) && { userAccount: account?.account }),
    loginType: 'CS',
    isNewRequest: true,
    ...fields,
  });
  return judge(asked.then(decoded), { ok, pick: '' });
}

/** Asks the terminal and sales platform, which reads whatever fields its service has. */
export const terminal = <Whole = Answer>(
  serviceCode: TerminalService,
  fields: Record<string, unknown> = {},
  { ok }: Accepts = {},
): Promise<Whole> =>
  judge(relaysEndpoints.pwx_pwxApind_POST({ isNewRequest: true, ...fields, serviceCode }), {
    ok,
    pick: '',
  });

type MallFields = Omit<FieldsOf<typeof relaysEndpoints.pwx_pwxApi2api_POST>, 'serviceCode'>;

/** Asks the maker's online mall with this shop's mall session. */
export const mall = <Whole = Answer>(
  serviceCode: MallService,
  fields: MallFields = {},
  { ok }: Accepts = {},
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
    { ok, pick: '' },
  );
