import { lookup } from 'node:dns';
import http from 'node:http';
import https from 'node:https';
import type { LookupFunction } from 'node:net';

/** The callbacks of the look-ups in progress, by host name. */
const waiting = new Map<string, Parameters<LookupFunction>[2][]>();

/**
 * Node looks up only two names at a time. Requests for the same name share one look-up, so that a name without
 * an answer doesn't hold up all other back ends.
 */
const shareLookup: LookupFunction = (name, options, callback) => {
  const callbacks = waiting.get(name);
  if (callbacks) {
    callbacks.push(callback);
    return;
  }
  const all = [callback];
  waiting.set(name, all);
  lookup(name, options, (...answer) => {
    waiting.delete(name);
    for (const pass of all) pass(...answer);
  });
};

const options = {
  keepAlive: true,
  /**
   * Idle connections are closed after this time, in milliseconds. If the back end closed one first, an order
   * that is sent at that moment would be lost.
   */
  timeout: 1000,
  lookup: shareLookup,
};

/** The connections to the back ends, by protocol. */
export const agents: Record<string, http.Agent> = {
  'http:': new http.Agent(options),
  'https:': new https.Agent(options),
};
