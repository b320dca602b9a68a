import type { IncomingMessage, ServerResponse } from 'node:http';
import { getRequestListener } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { forward, isolationHeaders, leavesBase } from './proxy';
import { createRepeatDetector } from './repeatDetector';
import { type Addresses, type Role, roles } from './settings';
import type { Standin } from './standin';

/** The map service's format for a refusal. Invented places must not end up in orders at a real back end. */
const noMap = JSON.stringify({ status: '0', info: '未设置地图服务（MAPHOST）' });

export interface BackEnds {
  /** Roles without an address are answered by the stand-in. */
  addresses?: Addresses;
  standin: Pick<Standin, 'fetch'>;
  /** The time in which a back end must answer, in milliseconds. */
  timeout?: number;
}

/** Answers a request to a back end; returns false for any other request. */
export function backEnds({ addresses = {}, standin, timeout }: BackEnds) {
  const paths = new Map(Object.keys(roles).map(role => [role, addresses[role as Role]]));
  // Tests control the stand-in through this path. It doesn't exist beside a real main back end.
  if (!addresses.kdvapi) paths.set('standin', undefined);

  const answerByStandin = getRequestListener(async (request, { outgoing }) => {
    try {
      const answer = await standin.fetch(request);
      const type = answer.headers.get('content-type') ?? '';
      for (const header of Object.entries(isolationHeaders(type))) answer.headers.set(...header);
      return answer;
    } catch {
      outgoing.destroy();
      return RESPONSE_ALREADY_SENT;
    }
  });

  const isRepeated = createRepeatDetector();

  return (request: IncomingMessage, response: ServerResponse): boolean => {
    const [, role = '', rest = ''] = /^\/(\w+)(?=[/?]|$)(.*)$/s.exec(request.url ?? '') ?? [];
    if (!paths.has(role)) return false;
    const address = paths.get(role);
    // The map belongs to another company, which mustn't learn who opens which page.
    if (role === 'mapapi') for (const name of ['cookie', 'referer']) delete request.headers[name];
    if (leavesBase(rest)) response.writeHead(400).end('Bad path');
    else if (isRepeated(request.headers)) response.writeHead(502).end('The answer was lost');
    else if (address)
      forward(request, response, { address, rest, timeout, publicPath: `/${role}` });
    else if (role === 'mapapi' && addresses.kdvapi)
      response.writeHead(200, { 'content-type': 'application/json' }).end(noMap);
    else answerByStandin(request, response);
    return true;
  };
}
