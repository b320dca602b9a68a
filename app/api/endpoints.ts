import type { HostRole } from '../core/HostConfig';
import {
  type Answer,
  type FilePart,
  httpRequest,
  type RequestOptions,
  type RequestTemplate,
} from '../core/request';
import type { ClientPolicy } from '../core/request/policies';
import { mergeRequests } from './mergeRequests';

type Values = Record<string, unknown>;

/** Values in addresses and forms. They are encoded later, so callers pass them as they are. */
type Primitive = string | number | boolean | null | undefined;

export type Words<Text extends string, Found = never> = Text extends `${infer Word} ${infer More}`
  ? Words<More, Found | Word>
  : Exclude<Found | Text, ''>;

/** The type of the fields that a caller passes: 'orgId* remark' is { orgId: Value; remark?: Value }. */
export type Declared<Text extends string, Value> = {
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
  (...args: CallArguments<Fields>): Promise<Answer>;
  template(): RequestTemplate;
  /** Path of the payload in the answer, if it isn't the usual one. */
  payloadAt?: string;
  /** Never set; it only carries the payload's type. */
  payload?: Payload;
  /** The same function, but always with fields and options as its two arguments. */
  send(fields?: Values, options?: RequestOptions): Promise<Answer>;
}

export type FieldsOf<Function> = Function extends Endpoint<infer Fields> ? Fields : never;

type Line<Function> = (host: HostRole, policy: ClientPolicy) => Function;

interface EndpointLine<Fields> extends Line<Endpoint<Fields>> {
  /**
   * Sets the type of the payload, as far as the app reads it, and its path if it isn't in `data`:
   * `get('/store.nd', 'id*').gives<Store>('data.content')`; '' for the whole answer.
   */
  gives<Payload>(payloadAt?: string): Line<Endpoint<Fields, Payload>>;
}

interface Declaration {
  method: RequestTemplate['method'];
  path: string;
  query?: string;
  body?: RequestTemplate['body'];
  fields?: string;
  open?: boolean;
  /** A GET that changes something. */
  changesData?: boolean;
}

/** Some names of fields end in a space, which is written as "~". */
const declared = (text = '') =>
  text
    .split(' ')
    .filter(Boolean)
    .map(word => ({
      name: word.replace('*', '').replace('~', ' '),
      required: word.endsWith('*'),
    }));

const templateOf = ({
  query,
  fields,
  body = 'none',
  changesData,
  ...declaration
}: Declaration): RequestTemplate => ({
  ...declaration,
  params: Array.from(declaration.path.matchAll(/\{(\w+)\}/g), match => match[1] as string),
  query: declared(query),
  body,
  fields: declared(fields),
});

function line<Fields>(declaration: Declaration, payloadAt?: string): EndpointLine<Fields> {
  const hasNoFields =
    !declaration.path.includes('{') &&
    !declaration.query &&
    !declaration.fields &&
    declaration.body !== 'list';
  const make = (host: HostRole, policy: ClientPolicy) => {
    let created: RequestTemplate | undefined;
    // Created by the first call, so that hundreds of endpoints don't slow down the start.
    const template = () => {
      created ??= templateOf(declaration);
      return created;
    };
    const send = (fields: Values = {}, options: RequestOptions = {}) => {
      const isQuestion = declaration.method === 'GET' && !declaration.changesData;
      const hasPlainOptions = Object.keys(options).every(
        key => key === 'notJson' || key === 'quiet',
      );
      const requestKey =
        isQuestion && hasPlainOptions && JSON.stringify([host, declaration.path, fields, options]);
      return mergeRequests(requestKey, () =>
        httpRequest(host, policy, template(), fields, options),
      );
    };
    const call = hasNoFields ? (options?: RequestOptions) => send({}, options) : send;
    return Object.assign(call, { template, send, payloadAt }) as Endpoint<Fields>;
  };
  return Object.assign(make, {
    gives: <Payload>(path?: string) =>
      line<Fields>(declaration, path) as Line<Endpoint<Fields, Payload>>,
  });
}

const declareGet =
  (changesData: boolean) =>
  <Path extends string, Query extends string = ''>(path: Path, query?: Query) =>
    line<Declared<InBraces<Path> | Query, Primitive>>({
      method: 'GET',
      path,
      query,
      changesData,
    });

export const get = declareGet(false);
/** A GET that changes something: equal ones are never merged into one request. */
export const act = declareGet(true);

export const form = <Path extends string, Fields extends string = '', Query extends string = ''>(
  path: Path,
  fields?: Fields,
  query?: Query,
) =>
  line<Declared<InBraces<Path> | Query, Primitive> & Declared<Fields, Primitive | FilePart | Blob>>(
    {
      method: 'POST',
      path,
      query,
      body: 'form',
      fields,
    },
  );

export const json = <Path extends string, Fields extends string = '', Query extends string = ''>(
  path: Path,
  fields?: Fields,
  query?: Query,
) =>
  line<Declared<InBraces<Path> | Query, Primitive> & Declared<Fields, unknown>>({
    method: 'POST',
    path,
    query,
    body: 'json',
    fields,
  });

/** For bodies that are a list instead of a record. */
export const list = (path: string) =>
  line<{ array: unknown[] }>({ method: 'POST', path, body: 'list' });

/** Also sends undeclared fields, because each operation has its own. */
export const openEndpoint = <Fields extends string>(path: string, fields: Fields) =>
  line<Declared<Fields, unknown> & Values>({
    method: 'POST',
    path,
    body: 'json',
    fields,
    open: true,
  });

/** Creates the functions of one back end. They are named after their path and method. */
export function endpoints<Lines extends Record<string, Line<unknown>>>(
  host: HostRole,
  policy: ClientPolicy,
  lines: Lines,
) {
  return Object.fromEntries(
    Object.entries(lines).map(([name, make]) => [name, make(host, policy)]),
  ) as { [Name in keyof Lines]: ReturnType<Lines[Name]> };
}
