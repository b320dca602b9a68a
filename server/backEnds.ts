import type { IncomingMessage, ServerResponse } from 'node:http';
import { getRequestListener } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { forward } from './proxy';
import type { Standin } from './standin';

/** The paths under which a browser reaches the back ends, and the setting with each address. */
export const roles = {
  kdvapi: 'KDVHOST',
  dmsapi: 'DMSHOST',
  rqkhost: 'RQKHOST',
  pwxhost: 'PWXHOST',
  coshost: 'COSHOST',
  shophost: 'SHOPHOST',
  mapapi: 'MAPHOST',
} as const;

export type Addresses = Partial<Record<keyof typeof roles, string>>;

export interface BackEnds {
  /** The stand-in answers for every role without an address. */
  addresses?: Addresses;
  standin: Pick<Standin, 'fetch'>;
  /** How long a back end may stay silent, in milliseconds. */
  timeout?: number;
}

/** Answers a request to a back end; false for any other, which is left untouched. */
export function backEnds({ addresses = {}, standin, timeout }: BackEnds) {
  const paths = new Map<string, string | undefined>([['standin', undefined]]);
  for (const role of Object.keys(roles)) paths.set(role, addresses[role as keyof Addresses]);

  const pretend = getRequestListener((request, { outgoing }) =>
    standin.fetch(request).catch(() => {
      outgoing.destroy();
      return RESPONSE_ALREADY_SENT;
    }),
  );

  return (request: IncomingMessage, response: ServerResponse): boolean => {
    const [, role = '', rest = ''] = /^\/(\w+)(?=[/?]|$)(.*)$/s.exec(request.url ?? '') ?? [];
    if (!paths.has(role)) return false;
    const address = paths.get(role);
    if (address) forward(request, response, { address, rest, timeout });
    else pretend(request, response);
    return true;
  };
}
