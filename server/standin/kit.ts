import type { World } from './world';
import type { Account } from './world/accounts';

/** The fields that a client has sent, from query and body. They come from outside, so they have no types. */
// biome-ignore lint/suspicious/noExplicitAny: every endpoint has fields of its own
export type Fields = Record<string, any>;

export interface Context<Who = Account> {
  fields: Fields;
  account: Who;
  world: World;
  headers: Headers;
  /** The address of this back end, for links in its answers. */
  origin: string;
}

type Answer<Who> = (ask: Context<Who>) => unknown;
type Refuse = (reason: string) => Fields;

export interface Endpoint {
  /** "kdvapi POST /cart/updateQty.nd", or "kdvapi queryRouteValidity" for a relayed operation. */
  name: string;
  /** Also answers without a session. */
  open: boolean;
  /** How it refuses, if it has neither a code nor an HTTP status for that. */
  refusal?: Refuse;
  answer: Answer<Account>;
}

type Table<Who, Name extends string = string> = Partial<Record<Name, Answer<Who>>>;
type Path = `${'GET' | 'POST'} /${string}`;

const endpoints =
  <Who, Name extends string>(role: string, isOpen = false, refusal?: Refuse) =>
  (table: Table<Who, Name>): Endpoint[] =>
    Object.entries(table).map(([name, answer]) => ({
      name: `${role} ${name}`,
      open: isOpen,
      refusal,
      answer: answer as Answer<Account>,
    }));

type Anyone = Account | undefined;

const terminalRefusal: Refuse = returnMsg => ({ success: false, returnMsg });
const mallRefusal: Refuse = message => ({ message });

/** Paths of the main back end. */
export const main = endpoints<Account, Path>('kdvapi');
/** Paths of the main back end that need no session. Paths ending in ".api" never need one. */
export const mainOpen = endpoints<Anyone, Path>('kdvapi', true);
/** Operations of the dealers' gateway. */
export const dms = endpoints<Account, string>('dmsapi');
/** Operations of the gateway that need no session. */
export const dmsOpen = endpoints<Anyone, string>('dmsapi', true);
/** Operations that the main back end relays to the terminal system. */
export const terminal = endpoints<Account, string>('kdvapi', false, terminalRefusal);
/** Operations that it relays in the same way to others, such as the policy platform. */
export const relayed = endpoints<Account, string>('kdvapi');
/** Operations that the main back end relays to the mall. */
export const mall = endpoints<Anyone, string>('kdvapi', true, mallRefusal);
/** Paths of the terminal system. */
export const terminalPaths = endpoints<Account, Path>('pwxhost', false, terminalRefusal);
/** Web pages of the terminal system, which need no session. */
export const terminalPathsOpen = endpoints<Anyone, Path>('pwxhost', true, terminalRefusal);
/** Paths of the finance platform. */
export const finance = endpoints<Account, Path>('rqkhost');

/** The mall's own site. */
export const mallSite = endpoints<Anyone, Path>('shophost', true);

/** The map provider's web services. */
export const map = endpoints<Anyone, Path>('mapapi', true);

/** Paths that several operations share, with the field that contains the operation's name. */
export const relays: Record<string, string> = {
  'dmsapi /wechatEntrance/entrance.do': 'method',
  'dmsapi /wechatEntrance/freeEntrance.do': 'method',
  'kdvapi /pwx/pwxApi.nd': 'serviceCode',
  'kdvapi /pwx/pwxApi2.api': 'serviceCode',
  'kdvapi /trvd/policyRebate.nd': 'serviceCode',
};

export type Refusal = Error & { answer: Fields };

/** Ends the request with a refusal; `more` contains further fields for the app. */
export function refuse(message: string, code: number | string = 1, fields: Fields = {}): never {
  throw Object.assign(new Error(message), { answer: { code, msg: message, ...fields } });
}

/** An answer without a code. */
export const bare = (answer: unknown) => Response.json(answer);

/** An accepted answer of the terminal system. Two endpoints have `returnCode: 100` instead of `success`. */
export const terminalAnswer = (returnData?: unknown) =>
  bare({ success: true, returnMsg: '', returnData });

/** Whether a value is the one that a filter selects. An empty filter selects all. */
export const matches = (filter: unknown, value: unknown) => !filter || `${filter}` === `${value}`;

/** One page of the rows, in the form of most lists. */
export function page<Row>(rows: Row[], fields: Fields, size = 10) {
  const pageNo = Math.max(1, Number(fields.pageNo ?? fields.page ?? fields.pageNum) || 1);
  const pageSize = Number(fields.pageSize) || size;
  return {
    list: rows.slice((pageNo - 1) * pageSize, pageNo * pageSize),
    pageNo,
    pageSize,
    totalRows: rows.length,
    totalPage: Math.ceil(rows.length / pageSize),
  };
}

/** One page of the rows, in the gateway's form. */
export const paged = <Row>(rows: Row[], { page: requestedPage = {} }: Fields) => {
  const { list, totalPage } = page(rows, requestedPage);
  return { data: list, page: { totalPage } };
};
