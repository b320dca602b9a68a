import http, {
  type IncomingHttpHeaders,
  type IncomingMessage,
  type ServerResponse,
} from 'node:http';
import https from 'node:https';
import { finished } from 'node:stream';
import { urlToHttpOptions } from 'node:url';

/** The app and front servers give up after 60 seconds: the log must get the failure before that. */
const patience = 55_000;

/** These headers are about one connection only, and each side of the proxy has its own. */
const ownOfConnection =
  'connection keep-alive proxy-connection proxy-authenticate proxy-authorization te trailer transfer-encoding upgrade expect'.split(
    ' ',
  );

function passedOn(headers: IncomingHttpHeaders, ...more: string[]): IncomingHttpHeaders {
  const named = headers.connection?.toLowerCase().split(',') ?? [];
  const dropped = new Set([...ownOfConnection, ...named.map(name => name.trim()), ...more]);
  return Object.fromEntries(Object.entries(headers).filter(([name]) => !dropped.has(name)));
}

/**
 * The length of a request is written anew, as this server has read it. A sender who could fake it could
 * hide a second request in the body, and it would run on a connection that other users share.
 */
function framing({ headers }: IncomingMessage) {
  if (headers['transfer-encoding']) return { 'transfer-encoding': 'chunked' };
  return headers['content-length'] ? { 'content-length': headers['content-length'] } : {};
}

/** The app sends no body with these, and some back ends would take one for the next request. */
const hasNoBody = ({ method = '' }: IncomingMessage) => ['GET', 'HEAD'].includes(method);

/**
 * Answers of back ends have the portal's address. If one is opened as a page, it may run scripts, but it
 * must not read what the portal has stored in the browser.
 */
export function setApart(type = ''): Record<string, string> {
  // Browsers show no PDF in a sandbox, and a PDF can't read the portal's data anyway.
  if (/^application\/pdf(;[^,]*)?$/i.test(type)) return { 'x-content-type-options': 'nosniff' };
  const may = 'scripts forms modals downloads popups popups-to-escape-sandbox'.split(' ');
  return { 'content-security-policy': `sandbox ${may.map(what => `allow-${what}`).join(' ')}` };
}

interface Asked {
  /** The address of the back end, its path without a slash at the end. */
  origin: string;
  base: string;
  /** The path of the request. */
  path: string;
  /** The path under which the browser reaches the back end. */
  behind: string;
}

/**
 * To the browser all back ends have one address, so it would send each cookie to all of them. Therefore a
 * cookie is limited to the path of the back end that set it.
 */
function ownCookie(cookie: string, { base, path, behind }: Asked) {
  const [, given] = /;\s*path=(\/[^;]*)/i.exec(cookie) ?? [];
  // A cookie without a path belongs to the folder of the request.
  const folder = (given ?? path.slice(0, pathOf(path).lastIndexOf('/'))).replace(/\/$/, '');
  const inside = `${folder}/`.startsWith(`${base}/`) ? folder.slice(base.length) : '';
  return `${cookie.replace(/;\s*(domain|path)=[^;]*/gi, '')}; Path=${behind}${inside}`;
}

/** A redirect's address for the browser. It fails if it would take a session to another site. */
function ledTo(location: string, { origin, base, path, behind }: Asked, hasSession: boolean) {
  const place = new URL(location, origin + path);
  if (place.origin === origin && `${place.pathname}/`.startsWith(`${base}/`))
    return behind + place.pathname.slice(base.length) + place.search + place.hash;
  if (hasSession) throw new Error(`leads to ${place.origin}`);
  return location;
}

/** The headers of a back end's answer, changed for the browser. */
function answered({ headers }: IncomingMessage, asked: Asked, hasSession: boolean) {
  const back = passedOn(headers);
  if (!asked.behind) return back;
  if (back.location) back.location = ledTo(back.location, asked, hasSession);
  const cookies = back['set-cookie']?.map(cookie => ownCookie(cookie, asked));
  if (cookies) back['set-cookie'] = cookies;
  for (const [name, value] of Object.entries(setApart(back['content-type'])))
    back[name] = [back[name] ?? [], value].flat().join(', ');
  return back;
}

const pathOf = (address: string) => address.split('?')[0] ?? '';

/**
 * Whether a path leads out of the back end's address. Back ends read several characters as a slash, and
 * ignore what follows a semicolon.
 */
export const climbs = (rest: string) =>
  /(?:[/\\]|%2f|%5c)(?:\.|%2e){1,2}(?:[/\\;#]|%2f|%5c|%3b|$)/i.test(pathOf(rest));

interface Target {
  address: string;
  /** The path behind the address, unchanged: back ends have paths like "//a=b.nd". */
  rest: string;
  /** The path under which the browser reaches the back end. */
  behind?: string;
  timeout?: number;
}

/** Passes a request on to a back end, and streams its answer back. */
export function forward(
  request: IncomingMessage,
  response: ServerResponse,
  { address, rest, behind = '', timeout = patience }: Target,
) {
  const fail = (status: number, text: string) =>
    response.writeHead(status, { 'content-type': 'text/plain; charset=utf-8' }).end(text);

  const url = new URL(address);
  const { protocol, host, origin, pathname } = url;
  // `request` needs an address like "[::1]" without its brackets.
  const { hostname, port } = urlToHttpOptions(url);
  const base = pathname.replace(/\/$/, '');
  const path = base + rest || '/';

  /** Leaves out the query, which may hold secrets. */
  const log = (what: unknown) =>
    console.error(`${behind}${pathOf(rest).replace(/;.*/s, '')}: ${what}`);

  /** A broken connection shows that the answer is incomplete: a closed one could look like its end. */
  const broke = ({ code, message }: NodeJS.ErrnoException) => {
    if (response.destroyed || response.writableEnded) return;
    log(code ?? message);
    if (response.headersSent) response.socket?.resetAndDestroy();
    else if (code === 'ETIMEDOUT') fail(504, '服务响应超时，请稍后重试');
    else fail(502, '服务暂时无法访问，请稍后重试');
  };

  const asked = (protocol === 'https:' ? https : http).request(
    {
      hostname,
      port,
      path,
      method: request.method,
      headers: {
        ...passedOn(request.headers, 'content-length'),
        ...(!hasNoBody(request) && framing(request)),
        host,
      },
      timeout,
    },
    answer => {
      const { statusCode = 0 } = answer;
      finished(answer, failure => failure && broke(failure));
      try {
        const hasSession = !!request.headers.ssologintoken;
        const headers = answered(answer, { origin, base, path, behind }, hasSession);
        response.writeHead(statusCode, headers);
        if (statusCode >= 500) log(statusCode);
        answer.pipe(response);
      } catch (failure) {
        // Node reads some answers that it refuses to write, such as one with status 99.
        broke(failure as Error);
        asked.destroy();
      }
    },
  );
  asked.on('timeout', () =>
    asked.destroy(Object.assign(new Error('too late'), { code: 'ETIMEDOUT' })),
  );
  // Once the answer has begun, `finished` reports its failures.
  asked.on('error', failure => response.headersSent || broke(failure));
  asked.on('close', () => response.headersSent || broke(new Error('no answer')));
  response.on('close', () => asked.destroy());
  if (hasNoBody(request)) asked.end();
  else request.pipe(asked);
}
