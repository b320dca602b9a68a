import http, {
  type IncomingHttpHeaders,
  type IncomingMessage,
  type ServerResponse,
} from 'node:http';
import https from 'node:https';
import { finished } from 'node:stream';
import { urlToHttpOptions } from 'node:url';

/** The app and front servers give up after 60 seconds: by then the log would hear nothing of it. */
const patience = 55_000;

/** These speak about one connection only, and each side of the proxy has its own. */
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
 * Where a request ends is said anew, from what was read of it: whoever could say it, or leave it out,
 * would hide a second request in the first one's body, on a line that others use after him.
 */
function framing({ headers }: IncomingMessage) {
  if (headers['transfer-encoding']) return { 'transfer-encoding': 'chunked' };
  return headers['content-length'] ? { 'content-length': headers['content-length'] } : {};
}

/** No app sends one with these, and some back ends take it for the next request. */
const hasNoBody = ({ method = '' }: IncomingMessage) => ['GET', 'HEAD'].includes(method);

/**
 * What a back end answers stands at the portal's address. Opened as a page it may do what pages do,
 * but it is no page of the portal: it reads nothing that the portal keeps there.
 */
export function setApart(type = ''): Record<string, string> {
  // Browsers show no PDF within a sandbox, and let none read anything either.
  if (/^application\/pdf(;[^,]*)?$/i.test(type)) return { 'x-content-type-options': 'nosniff' };
  const may = 'scripts forms modals downloads popups popups-to-escape-sandbox'.split(' ');
  return { 'content-security-policy': `sandbox ${may.map(what => `allow-${what}`).join(' ')}` };
}

interface Asked {
  /** The address of the back end, its path without a slash at the end. */
  origin: string;
  base: string;
  /** What it was asked for. */
  path: string;
  /** The path under which the browser reaches the address. */
  behind: string;
}

/**
 * All back ends stand behind one address, where a browser would send each cookie to every one of
 * them. So it is kept below the path of the one that set it.
 */
function ownCookie(cookie: string, { base, path, behind }: Asked) {
  const [, given] = /;\s*path=(\/[^;]*)/i.exec(cookie) ?? [];
  // Without a path it belongs to the folder of what was asked.
  const folder = (given ?? path.replace(/\?.*/s, '').replace(/[^/]*$/, '')).replace(/\/$/, '');
  const inside = `${folder}/`.startsWith(`${base}/`) ? folder.slice(base.length) : '';
  return `${cookie.replace(/;\s*(domain|path)=[^;]*/gi, '')}; Path=${behind}${inside}`;
}

/** Where a browser finds what a back end leads to. Elsewhere it would take a session along. */
function ledTo(location: string, { origin, base, path, behind }: Asked, hasSession: boolean) {
  const place = new URL(location, origin + path);
  if (place.origin === origin && `${place.pathname}/`.startsWith(`${base}/`))
    return behind + place.pathname.slice(base.length) + place.search + place.hash;
  if (hasSession) throw new Error(`leads to ${place.origin}`);
  return location;
}

/** What a back end's answer says of itself, as a browser gets it. */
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
 * Nobody leaves the address that the role was given. Back ends read more than one sign as a slash,
 * and leave out what follows a semicolon.
 */
export const climbs = (rest: string) =>
  /(?:[/\\]|%2f|%5c)(?:\.|%2e){1,2}(?:[/\\;#]|%2f|%5c|%3b|$)/i.test(pathOf(rest));

interface Target {
  address: string;
  /** What was asked behind the address, exactly as it came: back ends know paths like "//a=b.nd". */
  rest: string;
  /** The path under which the browser reaches the address. */
  behind?: string;
  timeout?: number;
}

/** Hands a request on to a back end, and its answer back, both as they flow. */
export function forward(
  request: IncomingMessage,
  response: ServerResponse,
  { address, rest, behind = '', timeout = patience }: Target,
) {
  const fail = (status: number, text: string) =>
    response.writeHead(status, { 'content-type': 'text/plain; charset=utf-8' }).end(text);

  const url = new URL(address);
  const { protocol, host, origin, pathname } = url;
  // An address like "[::1]" is asked for without its brackets.
  const { hostname, port } = urlToHttpOptions(url);
  const base = pathname.replace(/\/$/, '');
  const path = base + rest || '/';

  /** What follows the path may be secret. */
  const log = (what: unknown) =>
    console.error(`${behind}${pathOf(rest).replace(/;.*/s, '')}: ${what}`);

  /** A cut line tells whoever waits that this isn't all: a closed one may look like the end. */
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
        // Node refuses to say again what it let through, such as a status of 99.
        broke(failure as Error);
        asked.destroy();
      }
    },
  );
  asked.on('timeout', () =>
    asked.destroy(Object.assign(new Error('too late'), { code: 'ETIMEDOUT' })),
  );
  // Once its answer has begun, that tells by itself whether it came to its end.
  asked.on('error', failure => response.headersSent || broke(failure));
  asked.on('close', () => response.headersSent || broke(new Error('no answer')));
  response.on('close', () => asked.destroy());
  if (hasNoBody(request)) asked.end();
  else request.pipe(asked);
}
