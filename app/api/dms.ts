import { type Answer, accepts, NoAnswer, parseJson } from '../core/request';
import { refuseOthers } from '../core/request/encode';
import { session } from '../core/store';
import { type Judgement, judgeAnswer } from './ask';
import { gatewayOperations } from './gateway';
import { dmsEndpoints } from './gateway/entrance';
import type { Arguments, OnlyDeclared } from './onlyDeclared';
import type { AnswerOf, FieldsFor, Operation } from './operations';
import { pages } from './pages';
import type { Id, Listing } from './records/common';
import type { OverdueStatement } from './records/statements';

const {
  wechatEntrance_entrancedo_POST: signedIn,
  wechatEntrance_freeEntrancedo_POST: freeEntrance,
} = dmsEndpoints;

type Gateway = typeof gatewayOperations;
type GatewayOperation = keyof Gateway;

/** All operations take these, too. */
interface GatewayFields {
  /** Default: that of the session. */
  account?: Id;
  /** Default: that of the session. */
  kdvCode?: string;
  _loading?: boolean;
  _ignoreToast?: boolean;
  _popup?: boolean;
}
type SentTo<Name extends GatewayOperation> = FieldsFor<Gateway[Name]> & GatewayFields;

/** The gateway may send an empty text instead of an answer. */
function decodeAnswer(answer: Answer, silent?: boolean): Answer {
  if (silent && answer === '') return { data: [] };
  const decodedAnswer = parseJson(answer);
  if (typeof decodedAnswer === 'string') throw new NoAnswer('系统异常');
  return decodedAnswer;
}

/** The gateway also puts values beside `data`, so callers get the whole accepted answer. */
interface GatewayOptions extends Pick<Judgement, 'ok' | 'otherwise' | 'reason'> {
  /** Sends the dealer's account instead of the user's. */
  as?: 'dealer';
  /** For searches: an empty answer means that nothing was found. */
  silent?: boolean;
}

/** The address of a menu entry can also name an operation that isn't declared. */
const declaredOperations: Record<string, Operation> = gatewayOperations;

async function sendToGateway(
  method: string,
  fields: { terms?: object; page?: object } = {},
  { as, silent, ...options }: GatewayOptions = {},
): Promise<Answer> {
  const { account: user, kdvCode } = session();
  const account = as === 'dealer' ? kdvCode : user?.account;
  const entrance = method === 'findOwnerCodeByMaterialGroupCode' ? freeEntrance : signedIn;
  const operation = declaredOperations[method];
  // The compiler doesn't know the terms of filters.
  if (operation) refuseOthers(method, new Set(operation.terms.split(' ')), { ...fields.terms });
  const request = entrance({
    method,
    account,
    kdvCode,
    ...(operation?.fields.includes('userAccount') && { userAccount: account }),
    loginType: 'CS',
    isNewRequest: true,
    ...fields,
  });
  return judgeAnswer(
    request.then(answer => decodeAnswer(answer, silent)),
    { ...options, pick: '' },
  );
}

/** Calls the dealers' gateway. The given fields replace those of the session. */
export const dms = <Name extends GatewayOperation, Sent>(
  operation: Name,
  ...[fields, options]: Arguments<SentTo<Name>, Sent, GatewayOptions>
): Promise<AnswerOf<Gateway[Name]>> => sendToGateway(operation, fields, options);

/**
 * Submits an order or a transfer to the gateway, which refuses it if inventory statements are overdue. These
 * are returned as `overdue`, whatever the code of the answer is; they must be signed first.
 */
export async function submit<Name extends GatewayOperation, Sent>(
  operation: Name,
  fields: OnlyDeclared<Sent, SentTo<Name>>,
  { as }: Pick<GatewayOptions, 'as'> = {},
): Promise<AnswerOf<Gateway[Name]> & { overdue?: OverdueStatement[] }> {
  const overdueIn = ({ data }: Answer) => data?.isExpeir && data.rsKcSheet?.length > 0;
  const answer = await sendToGateway(operation, fields, {
    ok: reply => overdueIn(reply) || accepts(reply),
    as,
  });
  if (overdueIn(answer)) return { ...answer, overdue: answer.data.rsKcSheet };
  // Forms show a text in `data` to the user. A record only says that no statement is overdue.
  return typeof answer.data === 'object' ? { ...answer, data: undefined } : answer;
}

type RowOf<Answer> = Answer extends Listing<infer Row> ? Row : never;
type TermsOf<Name extends GatewayOperation> = NonNullable<SentTo<Name>['terms']>;

interface ListOptions {
  as?: 'dealer';
  _loading?: boolean;
  /** Path of the rows in the answer, if it isn't a usual one. */
  list?: string;
}

/** Loads one page of a list from the gateway. */
export const dmsPages = <Name extends GatewayOperation, Sent>(
  operation: Name,
  terms: OnlyDeclared<Sent, TermsOf<Name>>,
  pageNo: number,
  { as, list, ...fields }: ListOptions = {},
) =>
  pages<RowOf<AnswerOf<Gateway[Name]>>>(
    sendToGateway(operation, { ...fields, terms, page: { pageNo, pageSize: 10 } }, { as }),
    { list },
  );
