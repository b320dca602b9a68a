/**
 * The stand-in back end: one program with a living world, served by `npm start`, used by the
 * browser journeys and, in-process, by the screen tests.
 *
 * To add an endpoint, write a line into the file of its family in `families/`:
 *
 *   main({ 'POST /cart/deleteProduct.nd': ({ fields, account, world }) => … })
 *   dms({ queryInventory: … })   terminal({ queryRouteValidity: … })   mall({ … })
 *
 * - `fields` holds query and body together, `account` who is signed in, `world` everything else.
 * - What it returns is the answer; a record without a `code` gets the code of success. `bare(…)`
 *   sends a record without it, `page(rows, fields)` one page of a list.
 * - `refuse('库存不足')` ends it with a failing answer.
 * - Path parameters: 'GET /product/showProductInfo/{productId}/{orgId}.nd' gives two more fields.
 *
 * In a screen test: `backend()` of `test/backend.ts`. In a browser journey: POST to
 * /standin/faults, /standin/expire or /standin/reset, GET /standin/calls or /standin/world/orders.
 * Every SMS code is 123456.
 *
 * A new family is a new file and a line in `families/index.ts`. What it remembers between requests
 * is a file of its own in `world/`, and no line elsewhere: `remember` of `world/index.ts`.
 *
 * The world is one for all. What a screen sends is done there, by one function for each deed, which
 * refuses what can't be; what a screen shows is read from there, by the names that it expects:
 *
 *   place, cancel                  orders, whoever buys and sells   orders, trackOf
 *   sell, approve, reject, issue   a dealer's sales                 saleOf, toApprove, toIssue
 *   receive, receiveAll            purchases into stock             purchaseOf, makerOrder, toReceive
 *   giveBack, takeIn, sendBack     returns                          returnOf, toTakeIn
 *   move, reserve, release         stock                            stockOf, available, named
 *   book, payFees, payOrder        money                            balanceOf, flowOf, holding
 *   claimReceipt, seal             receipts, month's statements     stateOf, ledgerOf
 *   answerSettlements              rebates                          rewardsOf, rebatesOf
 *   affirm, appeal                 what a month's shortfalls cost   assessmentOf
 *   report, reportDisplay          installations and repairs        stateOf
 *   askToShow, show, putAway       machines that stores show        codeOf
 *   tell, assign, settle           messages                         boxOf
 *   begin, end, judge, askToMend   visits to stores                 inspectionOf
 *   applyForStore, revokeRequest   stores that are to be known      requestOf, routeOf
 *   prepareTag, makeTags           price tags                       labelled, draftOf
 *   applyOnline, applyForShop      merchants who want to sell       progressOf
 *   statePayee                     shops in the online mall         shopsOf, walletOf
 *
 * Time is part of it: `world.ahead += 24` lets a day pass, in which the maker ships. The account
 * "first" is of a dealer that has done nothing yet: for the empty lists.
 */
import { altered } from './altered';
import * as families from './families';
import { createFaults, type Fault } from './faults';
import { type Ask, type Endpoint, type Fields, type Refusal, refuse, relays } from './kit';
import { read } from './read';
import { createWorld, type Seed, type World } from './world';
import { type Account, accountNamed, demoAccount } from './world/accounts';
import { endSession, openSession, sessionOf } from './world/sessions';

export { demoAccount };

interface Call {
  /** "kdvapi POST /cart/updateQty.nd", with the operation's name behind a relay's path. */
  name: string;
  fields: Fields;
  account?: string;
}

const exact = new Map<string, Endpoint>();
const patterns: { endpoint: Endpoint; path: RegExp }[] = [];
for (const endpoint of Object.values(families).flat()) {
  if (exact.has(endpoint.name)) throw new Error(`${endpoint.name} is answered twice`);
  exact.set(endpoint.name, endpoint);
  if (!endpoint.name.includes('{')) continue;
  const path = endpoint.name.replace(/[.?+]/g, '\\$&').replace(/\{(\w+)\}/g, '(?<$1>[^/]+?)');
  patterns.push({ endpoint, path: new RegExp(`^${path}$`) });
}

function find(name: string): { endpoint?: Endpoint; params?: Fields } {
  const endpoint = exact.get(name);
  if (endpoint) return { endpoint };
  for (const { endpoint, path } of patterns) {
    const params = Object.entries(path.exec(name)?.groups ?? {});
    if (params.length)
      return {
        endpoint,
        params: Object.fromEntries(params.map(([key, value]) => [key, decodeURIComponent(value)])),
      };
  }
  return {};
}

const json = (body: unknown, status = 200) => Response.json(body, { status });

/** The answer for an endpoint that doesn't exist yet. */
const missing = (name: string): Endpoint => ({
  name,
  open: true,
  answer: () => refuse(`模拟后台还没有这个接口：${name}`, 404),
});

/** Each back end has its own way to say that the login has ended. */
const loginOver = (role: string, msg: string) =>
  json({ code: 400, msg }, role === 'kdvapi' ? 400 : 203);

function envelope(role: string, answer: unknown): Response {
  if (answer instanceof Response) return answer;
  const record = typeof answer === 'object' && answer !== null && !Array.isArray(answer);
  // The gateway answers with a text that holds JSON, and counts in texts.
  if (role === 'dmsapi')
    return json(JSON.stringify(record ? { code: '0', ...answer } : (answer ?? { code: '0' })));
  if (typeof answer === 'string') return new Response(answer);
  return json(record ? { code: 0, ...answer } : (answer ?? { code: 0 }));
}

/** What the client gets instead of a lost answer. */
function inPlaceOf(lost: string, instead: Fault['instead']): Response {
  if (!instead) throw new Error(`${lost} was lost`);
  if (instead === '{}') return json({});
  const page = `<html><body>${lost} was lost</body></html>`;
  return new Response(page, { status: instead, headers: { 'content-type': 'text/html' } });
}

/** The endpoint's answer, or its refusal with the fields of all back ends. */
async function perform(endpoint: Endpoint, refusal: string | undefined, ask: Ask) {
  try {
    if (refusal) refuse(refusal);
    return await endpoint.answer(ask);
  } catch (error) {
    const { answer } = error as Refusal;
    if (!answer) {
      console.error(endpoint.name, error);
      return json({ msg: `${endpoint.name}: ${error}` }, 500);
    }
    // Back ends refuse with an HTTP status of their own, too, beside the code and the reason.
    if (endpoint.name.startsWith('dmsapi'))
      return json(JSON.stringify({ ...answer, code: `${answer.code}` }), 400);
    if (endpoint.name.includes('/')) return json(answer, 400);
    return json({ ...answer, success: false, returnMsg: answer.msg, message: answer.msg }, 400);
  }
}

export function createStandin(seed: Seed = {}) {
  let world = createWorld(seed);
  const faults = createFaults();
  const calls: Call[] = [];

  const controls: Record<string, (body: Fields) => unknown> = {
    faults: body => faults.add(...((body.array ?? [body]) as Fault[])),
    expire: body => endSession(world, body.account, body.elsewhere),
    reset: body => {
      world = createWorld({ ...seed, ...body });
      faults.clear();
      calls.length = 0;
    },
    calls: () => calls,
  };

  /** Controls for browser journeys, which run in another process; "world/orders" gives the orders. */
  async function control(request: Request, url: URL): Promise<Response> {
    const [, , name = '', part = ''] = url.pathname.split('/');
    if (name === 'world') return json(world[part as keyof World] ?? null);
    const act = controls[name];
    if (!act) return json({}, 404);
    return json(act(request.method === 'POST' ? await read(request, url) : {}) ?? {});
  }

  async function answer(request: Request, url: URL): Promise<Response> {
    const [, role = '', rest = ''] = /^\/(\w+)\/+(.*)$/.exec(url.pathname) ?? [];
    const path = `/${rest.replace(/\/{2,}/g, '/')}`;
    const fields = await read(request, url);
    const named = relays[`${role} ${path}`];
    const operation: string = named ? fields[named] : `${request.method} ${path}`;
    const name = `${role} ${named ? `${request.method} ${path} ` : ''}${operation}`;

    const session = sessionOf(world, request.headers);
    // Beside a real back end these are never read, and would fill the memory.
    if (!world.guests) calls.push({ name, fields, account: session.account?.account });
    const fault = faults.meet(name);
    if (fault.delay) await new Promise(done => setTimeout(done, fault.delay));
    if (fault.lost === 'request') return inPlaceOf(`the request ${name}`, fault.instead);

    const { endpoint = missing(name), params } = find(`${role} ${operation}`);
    if (!endpoint.open && !path.endsWith('.api') && !session.account)
      return loginOver(role, session.over);
    const done = await perform(endpoint, fault.refuse, {
      fields: { ...fields, ...params },
      account: session.account as Account,
      world,
      headers: request.headers,
      origin: url.origin,
    });
    if (fault.lost === 'answer') return inPlaceOf(`the answer to ${name}`, fault.instead);
    const told = envelope(role, done);
    return fault.alter ? altered(told, fault.alter, name) : told;
  }

  return {
    /** Rejects if the connection should break: the server then closes it without an answer. */
    async fetch(request: Request): Promise<Response> {
      const url = new URL(request.url);
      return url.pathname.startsWith('/standin/') ? control(request, url) : answer(request, url);
    },
    get world() {
      return world;
    },
    faults,
    /** Every request so far, the newest last. */
    calls,
    /** The requests whose name holds the text. */
    sent: (text: string) => calls.filter(call => call.name.includes(text)),
    /** Signs in without the sign-in page: gives an accepted sign-in's answer. */
    signIn: (name = demoAccount.userName) => openSession(world, accountNamed(world, name)),
    /** Ends an account's sessions; with `elsewhere` the reason is that someone else has signed in. */
    expire: (account: string, elsewhere = false) => endSession(world, account, elsewhere),
  };
}

export type Standin = ReturnType<typeof createStandin>;
