import http, {
  type IncomingHttpHeaders,
  type IncomingMessage,
  type ServerResponse,
} from 'node:http';
import https from 'node:https';
import { pipeline } from 'node:stream';

/** The app itself gives up after 60 seconds. */
const patience = 60_000;

/** These speak about one connection only, and each side of the proxy has its own. */
const ownOfConnection =
  'connection keep-alive proxy-connection proxy-authenticate proxy-authorization te trailer transfer-encoding upgrade expect'.split(
    ' ',
  );

function passedOn(headers: IncomingHttpHeaders): IncomingHttpHeaders {
  const named = headers.connection?.toLowerCase().split(/\s*,\s*/) ?? [];
  const dropped = new Set([...ownOfConnection, ...named]);
  return Object.fromEntries(Object.entries(headers).filter(([name]) => !dropped.has(name)));
}

/**
 * All back ends stand behind one address, where a browser would send each cookie to every one of
 * them. So it is kept below the path of the one that set it.
 */
function ownCookie(cookie: string, base: string, asked: string, behind: string) {
  const [, given] = /;\s*path=(\/[^;]*)/i.exec(cookie) ?? [];
  // Without a path it belongs to the folder of what was asked.
  const folder = (given ?? asked.replace(/\?.*/s, '').replace(/[^/]*$/, '')).replace(/\/$/, '');
  const inside = `${folder}/`.startsWith(`${base}/`) ? folder.slice(base.length) : '';
  return `${cookie.replace(/;\s*(domain|path)=[^;]*/gi, '')}; Path=${behind}${inside}`;
}

/** Nobody leaves the address that the role was given. */
const climbs = (rest: string) => /\/(\.|%2e){1,2}(\/|$)/i.test(rest.split('?')[0] ?? '');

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
  const fail = (status: number, text: string) => {
    if (response.headersSent) response.destroy();
    else response.writeHead(status, { 'content-type': 'text/plain; charset=utf-8' }).end(text);
  };
  if (climbs(rest)) return fail(400, 'Bad path');

  const { protocol, host, hostname, port, pathname } = new URL(address);
  const base = pathname.replace(/\/$/, '');
  const path = base + rest || '/';
  const headers = { ...passedOn(request.headers), host };
  if (request.headers['transfer-encoding']) headers['transfer-encoding'] = 'chunked';

  const asked = (protocol === 'https:' ? https : http).request(
    { hostname, port, path, method: request.method, headers, timeout },
    answer => {
      const back = passedOn(answer.headers);
      const cookies = back['set-cookie']?.map(cookie => ownCookie(cookie, base, path, behind));
      if (cookies) back['set-cookie'] = cookies;
      response.writeHead(answer.statusCode ?? 502, answer.statusMessage, back);
      pipeline(answer, response, () => {});
    },
  );
  let late = false;
  asked.on('timeout', () => {
    late = true;
    asked.destroy();
  });
  asked.on('error', () =>
    late ? fail(504, 'The back end took too long') : fail(502, 'The back end does not answer'),
  );
  response.on('close', () => asked.destroy());
  request.pipe(asked);
}
