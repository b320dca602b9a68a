import http, {
  type IncomingHttpHeaders,
  type IncomingMessage,
  type ServerResponse,
} from 'node:http';
import { finished } from 'node:stream';
import { urlToHttpOptions } from 'node:url';
import { agents } from './agents';

/** Shorter than the 60 seconds of the app and of front servers, so that the failure gets into the log. */
const defaultTimeout = 55_000;

/** Headers that describe one connection, so they aren't forwarded. */
const connectionHeaders =
  'connection keep-alive proxy-connection proxy-authenticate proxy-authorization te trailer transfer-encoding upgrade expect'.split(
    ' ',
  );

function forwardedHeaders(
  headers: IncomingHttpHeaders,
  ...excluded: string[]
): IncomingHttpHeaders {
  const listedHeaders = headers.connection?.toLowerCase().split(',') ?? [];
  const droppedHeaders = new Set([
    ...connectionHeaders,
    ...listedHeaders.map(name => name.trim()),
    ...excluded,
  ]);
  return Object.fromEntries(Object.entries(headers).filter(([name]) => !droppedHeaders.has(name)));
}

/**
 * The length of a request's body, as this server has read it. If a sender could forge it, a second request
 * could be hidden in the body, and would run on a connection that other users share.
 */
function bodyHeaders({ headers }: IncomingMessage) {
  if (headers['transfer-encoding']) return { 'transfer-encoding': 'chunked' };
  return headers['content-length'] ? { 'content-length': headers['content-length'] } : {};
}

/** The app sends no body with these methods, and some back ends would take it for the next request. */
const hasNoBody = ({ method = '' }: IncomingMessage) => ['GET', 'HEAD'].includes(method);

/**
 * Answers of back ends have the portal's address. If one is opened as a page, it may run scripts, but it
 * must not read what the portal has stored in the browser.
 */
export function isolationHeaders(type = ''): Record<string, string> {
  // Browsers show no PDF in a sandbox, and a PDF can't read the portal's data anyway.
  if (/^application\/pdf(;[^,]*)?$/i.test(type)) return { 'x-content-type-options': 'nosniff' };
  const permissions = 'scripts forms modals downloads popups popups-to-escape-sandbox'.split(' ');
  return {
    'content-security-policy': `sandbox ${permissions.map(permission => `allow-${permission}`).join(' ')}`,
  };
}

interface RequestPath {
  /** The address of the back end, its path without a slash at the end. */
  origin: string;
  base: string;
  path: string;
  /** The path under which the browser reaches the back end. */
  publicPath: string;
}

/**
 * To the browser all back ends have one address, so it would send each cookie to all of them. Therefore a
 * cookie is limited to the path of the back end that set it.
 */
function limitCookie(cookie: string, { base, path, publicPath }: RequestPath) {
  const [, cookiePath] = /;\s*path=(\/[^;]*)/i.exec(cookie) ?? [];
  // A cookie without a path belongs to the folder of the request.
  const folder = (cookiePath ?? path.slice(0, pathOf(path).lastIndexOf('/'))).replace(/\/$/, '');
  const subfolder = `${folder}/`.startsWith(`${base}/`) ? folder.slice(base.length) : '';
  return `${cookie.replace(/;\s*(domain|path)=[^;]*/gi, '')}; Path=${publicPath}${subfolder}`;
}

/** A redirect's address for the browser. It fails if it would take a session to another site. */
function redirectFor(
  location: string,
  { origin, base, path, publicPath }: RequestPath,
  hasSession: boolean,
) {
  const target = new URL(location, origin + path);
  if (target.origin === origin && `${target.pathname}/`.startsWith(`${base}/`))
    return publicPath + target.pathname.slice(base.length) + target.search + target.hash;
  if (hasSession) throw new Error(`leads to ${target.origin}`);
  return location;
}

/** The headers of a back end's answer, changed for the browser. */
function answerHeaders(
  { headers }: IncomingMessage,
  requestPath: RequestPath,
  hasSession: boolean,
) {
  const result = forwardedHeaders(headers);
  if (!requestPath.publicPath) return result;
  if (result.location) result.location = redirectFor(result.location, requestPath, hasSession);
  const cookies = result['set-cookie']?.map(cookie => limitCookie(cookie, requestPath));
  if (cookies) result['set-cookie'] = cookies;
  for (const [name, value] of Object.entries(isolationHeaders(result['content-type'])))
    result[name] = [result[name] ?? [], value].flat().join(', ');
  return result;
}

export const pathOf = (address: string) => address.split('?')[0] ?? '';

/** Leaves out the query, which may hold secrets. Only the gateway's operation is named there. */
function logLine(address: string, message: unknown) {
  const [, operation = ''] = /[?&]method=(\w+)/.exec(address) ?? [];
  const path = pathOf(address).replace(/;.*/s, '');
  const short = [`${path} ${operation}`, `${message}`].map(text => text.trim().slice(0, 200));
  return short.join(': ').replace(/[\s\p{C}]+/gu, ' ');
}

/**
 * Whether a path leads out of the back end's address. Back ends read several characters as a slash, and
 * ignore what follows a semicolon.
 */
export const leavesBase = (rest: string) =>
  /(?:[/\\]|%2f|%5c)(?:\.|%2e){1,2}(?:[/\\;#]|%2f|%5c|%3b|$)/i.test(pathOf(rest));

interface Target {
  address: string;
  /** The path after the address, unchanged: back ends have paths like "//a=b.nd". */
  rest: string;
  /** The path under which the browser reaches the back end. */
  publicPath?: string;
  timeout?: number;
}

/** Passes a request on to a back end, and streams its answer back. */
export function forward(
  request: IncomingMessage,
  response: ServerResponse,
  { address, rest, publicPath = '', timeout = defaultTimeout }: Target,
) {
  const fail = (status: number, text: string) =>
    response.writeHead(status, { 'content-type': 'text/plain; charset=utf-8' }).end(text);

  const url = new URL(address);
  const { protocol, host, origin, pathname } = url;
  // `request` needs an address like "[::1]" without its brackets.
  const { hostname, port } = urlToHttpOptions(url);
  const base = pathname.replace(/\/$/, '');
  const path = base + rest || '/';

  const log = (message: unknown) => console.error(logLine(publicPath + rest, message));

  /** A broken connection shows that the answer is incomplete: a closed one could look like its end. */
  const onFailure = ({ code, message }: NodeJS.ErrnoException) => {
    if (response.destroyed || response.writableEnded) return;
    log(code ?? message);
    if (response.headersSent) response.socket?.resetAndDestroy();
    else if (code === 'ETIMEDOUT') fail(504, '服务响应超时，请稍后重试');
    else fail(502, '服务暂时无法访问，请稍后重试');
  };

  const backEndRequest = http.request(
    {
      agent: agents[protocol],
      protocol,
      hostname,
      port,
      path,
      method: request.method,
      headers: {
        ...forwardedHeaders(request.headers, 'content-length'),
        ...(!hasNoBody(request) && bodyHeaders(request)),
        host,
      },
      timeout,
    },
    answer => {
      const { statusCode = 0 } = answer;
      finished(answer, failure => failure && onFailure(failure));
      try {
        const hasSession = !!request.headers.ssologintoken;
        const headers = answerHeaders(answer, { origin, base, path, publicPath }, hasSession);
        response.writeHead(statusCode, headers);
        if (statusCode >= 400) log(statusCode);
        answer.pipe(response);
      } catch (failure) {
        // Node reads some answers that it refuses to write, such as one with status 99.
        onFailure(failure as Error);
        backEndRequest.destroy();
      }
    },
  );
  backEndRequest.on('timeout', () =>
    backEndRequest.destroy(Object.assign(new Error('too late'), { code: 'ETIMEDOUT' })),
  );
  // Once the answer has begun, `finished` reports its failures.
  backEndRequest.on('error', failure => response.headersSent || onFailure(failure));
  backEndRequest.on('close', () => {
    if (!response.headersSent) onFailure(new Error('no answer'));
    // The rest of an upload must be read: front servers send the next user's request on the same connection.
    request.unpipe().resume();
  });
  response.on('close', () => {
    if (!request.complete && !response.writableFinished) log('upload aborted');
    backEndRequest.destroy();
  });
  if (hasNoBody(request)) backEndRequest.end();
  else request.pipe(backEndRequest);
}
