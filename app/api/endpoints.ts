import type { HostRole } from '../core/HostConfig';
import {
  type Answer,
  type FilePart,
  httpRequest,
  type RequestOptions,
  type RequestTemplate,
} from '../core/request';
import type { ClientPolicy } from '../core/request/policies';
import { together } from './together';

type Values = Record<string, unknown>;

/** Values for addresses and forms; they are encoded later, so callers pass them unchanged. */
type Plain = string | number | boolean | null | undefined;

export type Words<Text extends string, Found = never> = Text extends `${infer Word} ${infer More}`
  ? Words<More, Found | Word>
  : Exclude<Found | Text, ''>;

/** 'orgId* remark' as the record that a caller gives: names with "*" can't be left out. */
type Declared<Text extends string, Value> = {
  [Word in Words<Text> as Word extends `${infer Name}*` ? Name : never]: Value;
} & {
  [Word in Words<Text> as Word extends `${string}*`
    ? never
    : Word extends `${infer Name}~`
      ? `${Name} `
      : Word]?: Value;
};

type InBraces<Path extends string> = Path extends `${string}{${infer Name}}${infer More}`
  ? `${Name}*` | InBraces<More>
  : '';

type CallArguments<Fields> = keyof Fields extends never
  ? [options?: RequestOptions]
  : object extends Fields
    ? [fields?: Fields, options?: RequestOptions]
    : [fields: Fields, options?: RequestOptions];

/** Without declared fields, the options are the first argument. */
export interface Endpoint<Fields, Payload = unknown> {
  (...given: CallArguments<Fields>): Promise<Answer>;
  template(): RequestTemplate;
  /** Where the payload is in the answer, if not at the usual place. */
  payloadAt?: string;
  /** Never set: it only tells the compiler what callers get. */
  payload?: Payload;
  /** The same call, always with both records. */
  send(fields?: Values, options?: RequestOptions): Promise<Answer>;
}

/** What an endpoint can be given. */
export type FieldsOf<Function> = Function extends Endpoint<infer Fields> ? Fields : never;

type Line<Function> = (host: HostRole, policy: ClientPolicy) => Function;

interface EndpointLine<Fields> extends Line<Endpoint<Fields>> {
  /**
   * Sets the type of the payload, as far as the app reads it, and where it is if not in `data`:
   * `get('/store.nd', 'id*').gives<Store>('data.content')`; '' for the whole answer.
   */
  gives<Payload>(payloadAt?: string): Line<Endpoint<Fields, Payload>>;
}

/** An endpoint as its line declares it. */
interface Wire {
  method: RequestTemplate['method'];
  path: string;
  query?: string;
  body?: RequestTemplate['body'];
  fields?: string;
  open?: boolean;
  /** A GET that changes something. */
  acts?: boolean;
}

/** A field's name may end in a blank, written "~". */
const declared = (text = '') =>
  text
    .split(' ')
    .filter(Boolean)
    .map(word => ({
      name: word.replace('*', '').replace('~', ' '),
      required: word.endsWith('*'),
    }));

const templateOf = ({ query, fields, body = 'none', acts, ...wire }: Wire): RequestTemplate => ({
  ...wire,
  params: Array.from(wire.path.matchAll(/\{(\w+)\}/g), match => match[1] as string),
  query: declared(query),
  body,
  fields: declared(fields),
});

function line<Fields>(wire: Wire, payloadAt?: string): EndpointLine<Fields> {
  const bare = !wire.path.includes('{') && !wire.query && !wire.fields && wire.body !== 'list';
  const make = (host: HostRole, policy: ClientPolicy) => {
    let read: RequestTemplate | undefined;
    // Built at the first call, so that hundreds of endpoints don't slow down the start.
    const template = () => {
      read ??= templateOf(wire);
      return read;
    };
    const send = (fields: Values = {}, options: RequestOptions = {}) => {
      const asks = wire.method === 'GET' && !wire.acts;
      const plain = Object.keys(options).every(key => key === 'notJson' || key === 'quiet');
      const question = asks && plain && JSON.stringify([host, wire.path, fields, options]);
      return together(question, () => httpRequest(host, policy, template(), fields, options));
    };
    const call = bare ? (options?: RequestOptions) => send({}, options) : send;
    return Object.assign(call, { template, send, payloadAt }) as Endpoint<Fields>;
  };
  return Object.assign(make, {
    gives: <Payload>(place?: string) =>
      line<Fields>(wire, place) as Line<Endpoint<Fields, Payload>>,
  });
}

const getting =
  (acts: boolean) =>
  <Path extends string, Query extends string = ''>(path: Path, query?: Query) =>
    line<Declared<InBraces<Path> | Query, Plain>>({ method: 'GET', path, query, acts });

export const get = getting(false);
/** A GET that changes something: equal ones are never merged into one request. */
export const act = getting(true);

export const form = <Path extends string, Fields extends string = '', Query extends string = ''>(
  path: Path,
  fields?: Fields,
  query?: Query,
) =>
  line<Declared<InBraces<Path> | Query, Plain> & Declared<Fields, Plain | FilePart | Blob>>({
    method: 'POST',
    path,
    query,
    body: 'form',
    fields,
  });

export const json = <Path extends string, Fields extends string = '', Query extends string = ''>(
  path: Path,
  fields?: Fields,
  query?: Query,
) =>
  line<Declared<InBraces<Path> | Query, Plain> & Declared<Fields, unknown>>({
    method: 'POST',
    path,
    query,
    body: 'json',
    fields,
  });

/** The body is a list of its own. */
export const list = (path: string) =>
  line<{ array: unknown[] }>({ method: 'POST', path, body: 'list' });

/** Also sends undeclared fields: each operation has its own. */
export const openEndpoint = <Fields extends string>(path: string, fields: Fields) =>
  line<Declared<Fields, unknown> & Values>({
    method: 'POST',
    path,
    body: 'json',
    fields,
    open: true,
  });

/** One back end's functions, each under the name that follows from its path and method. */
export function endpoints<Lines extends Record<string, Line<unknown>>>(
  host: HostRole,
  policy: ClientPolicy,
  lines: Lines,
) {
  return Object.fromEntries(
    Object.entries(lines).map(([name, make]) => [name, make(host, policy)]),
  ) as { [Name in keyof Lines]: ReturnType<Lines[Name]> };
}
