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

/** Behind the address stands exactly what was asked: back ends know paths like "//a=b.nd". */
function target(address: string, rest: string) {
  const base = new URL(address);
  return { base, path: base.pathname.replace(/\/$/, '') + rest || '/' };
}

/** Nobody leaves the address that the role was given. */
const climbs = (rest: string) => /\/(\.|%2e){1,2}(\/|$)/i.test(rest.split('?')[0] ?? '');

/** Hands a request on to a back end, and its answer back, both as they flow. */
export function forward(
  request: IncomingMessage,
  response: ServerResponse,
  { address, rest, timeout = patience }: { address: string; rest: string; timeout?: number },
) {
  const fail = (status: number, text: string) => {
    if (response.headersSent) response.destroy();
    else response.writeHead(status, { 'content-type': 'text/plain; charset=utf-8' }).end(text);
  };
  if (climbs(rest)) return fail(400, 'Bad path');

  const { base, path } = target(address, rest);
  const headers = { ...passedOn(request.headers), host: base.host };
  if (request.headers['transfer-encoding']) headers['transfer-encoding'] = 'chunked';

  const asked = (base.protocol === 'https:' ? https : http).request(
    { hostname: base.hostname, port: base.port, path, method: request.method, headers, timeout },
    answer => {
      response.writeHead(answer.statusCode ?? 502, answer.statusMessage, passedOn(answer.headers));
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
