/**
 * The stand-in back end. `npm start` and the browser journeys serve it over HTTP; screen tests call it
 * in-process. Its data (the "world") change like real ones.
 *
 * To add an endpoint, add a line to the file for its subject in `families/`:
 *
 *   main({ 'POST /cart/deleteProduct.nd': ({ fields, account, world }) => … })
 *   dms({ queryInventory: … })   relayed({ queryRouteValidity: … })   mall({ … })
 *
 * - `fields` contains query and body, `account` is the signed-in account, `world` contains all data.
 * - The returned value is the answer. Records without a `code` get the code for success; `bare(…)` prevents
 *   this. `page(rows, fields)` returns one page of a list.
 * - `refuse('库存不足')` ends the request with a refusal.
 * - Path parameters: 'GET /product/showProductInfo/{productId}/{orgId}.nd' gives two more fields.
 *
 * Screen tests use `backend()` from `test/backend.ts`. Browser journeys POST to
 * /standin/faults, /standin/expire or /standin/reset, GET /standin/calls or /standin/world/orders.
 * Every SMS code is 123456.
 *
 * A new family needs a new file and a line in `families/index.ts`. Its data are declared in a file in `world/`,
 * see `addToWorld` in `world/index.ts`.
 *
 * All endpoints share one world. Each action of a user is one function in `world/`, which refuses impossible
 * requests. Other functions there return the data with the field names that the app expects:
 *
 *   actions                                    subject                            data
 *   placeOrder, cancelOrder                    orders of all buyers and sellers   trackOf
 *   sell, approve, reject, shipOrder           a dealer's sales                   saleOf, ordersToApprove, ordersToShip
 *   receive, receiveAll                        purchases into stock               purchaseOf, makerOrder, toReceive
 *   returnGoods, receiveReturn, cancelReturn   returns                            returnOf, returnsToReceive
 *   moveStock, reserve, release                stock                              stockOf, availablePieces
 *   bookMoney, payFees, payOrder               money                              balanceOf, flowOf
 *   claimReceipt, signStatement                receipts, monthly statements       ledgerOf
 *   answerSettlements                          rebates                            rewardsOf, rebatesOf
 *   acceptAssessment, appealAssessment         missed targets                     assessmentOf
 *   reportRepair, reportDisplayRepair          installations and repairs          stateOf
 *   requestDisplay, putOnDisplay               machines on display in stores      stateCodeOf
 *   sendNotice, addTodo, markDone              messages                           messagesOf
 *   startVisit, endVisit, inspectStore         visits to stores                   inspectionOf
 *   applyForStore, revokeRequest               new stores                         requestOf, approvalSteps
 *   prepareTag, makeTags                       price tags                         draftOf
 *   applyOnline, applyForShop                  merchants without an account       progressOf
 *   savePayee                                  shops in the online mall           shopsOf, walletOf
 *
 * `world.ahead += 24` lets a day pass, in which for example the maker ships orders. The account "first" belongs
 * to a dealer without any data, for tests of empty lists.
 */
import { alterAnswer } from './alterAnswer';
import * as families from './families';
import { createFaults, type Fault } from './faults';
import { type Context, type Endpoint, type Fields, type Refusal, refuse, relays } from './kit';
import { readRequest } from './readRequest';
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

const endpointsByName = new Map<string, Endpoint>();
const patterns: { endpoint: Endpoint; path: RegExp }[] = [];
for (const endpoint of Object.values(families).flat()) {
  if (endpointsByName.has(endpoint.name)) throw new Error(`${endpoint.name} is answered twice`);
  endpointsByName.set(endpoint.name, endpoint);
  if (!endpoint.name.includes('{')) continue;
  const path = endpoint.name.replace(/[.?+]/g, '\\$&').replace(/\{(\w+)\}/g, '(?<$1>[^/]+?)');
  patterns.push({ endpoint, path: new RegExp(`^${path}$`) });
}

function findEndpoint(name: string): { endpoint?: Endpoint; params?: Fields } {
  const endpoint = endpointsByName.get(name);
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

/** Answers requests to an endpoint that doesn't exist yet. */
const missingEndpoint = (name: string): Endpoint => ({
  name,
  open: true,
  answer: () => refuse(`模拟后台还没有这个接口：${name}`, 404),
});

/** Each back end reports the end of a session in its own way. */
const sessionEnded = (role: string, msg: string) =>
  json({ code: 400, msg }, role === 'kdvapi' ? 400 : 203);

function envelope(role: string, answer: unknown): Response {
  if (answer instanceof Response) return answer;
  const isRecord = typeof answer === 'object' && answer !== null && !Array.isArray(answer);
  // The gateway answers with a text that contains JSON, and its codes are texts.
  if (role === 'dmsapi')
    return json(JSON.stringify(isRecord ? { code: '0', ...answer } : (answer ?? { code: '0' })));
  if (typeof answer === 'string') return new Response(answer);
  return json(isRecord ? { code: 0, ...answer } : (answer ?? { code: 0 }));
}

/** The response in place of a lost answer. */
function lostAnswer(lost: string, instead: Fault['instead']): Response {
  if (!instead) throw new Error(`${lost} was lost`);
  if (instead === '{}') return json({});
  const page = `<html><body>${lost} was lost</body></html>`;
  return new Response(page, { status: instead, headers: { 'content-type': 'text/html' } });
}

/** Runs an endpoint. Returns its answer, or its refusal in the form of its back end. */
async function runEndpoint(endpoint: Endpoint, refusal: string | undefined, context: Context) {
  try {
    if (refusal) refuse(refusal);
    return await endpoint.answer(context);
  } catch (error) {
    const { answer } = error as Refusal;
    if (!answer) {
      console.error(endpoint.name, error);
      return json({ msg: `${endpoint.name}: ${error}` }, 500);
    }
    if (endpoint.refusal) return json(endpoint.refusal(answer.msg));
    // Other back ends also refuse with an HTTP status, besides the code and the reason.
    if (endpoint.name.startsWith('dmsapi'))
      return json(JSON.stringify({ ...answer, code: `${answer.code}` }), 400);
    return json(answer, 400);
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

  /** The controls for browser journeys, which run in another process. "world/orders" returns the orders. */
  async function control(request: Request, url: URL): Promise<Response> {
    const [, , name = '', collection = ''] = url.pathname.split('/');
    if (name === 'world') return json(world[collection as keyof World] ?? null);
    const action = controls[name];
    if (!action) return json({}, 404);
    return json(action(request.method === 'POST' ? await readRequest(request, url) : {}) ?? {});
  }

  async function answer(request: Request, url: URL): Promise<Response> {
    const [, role = '', rest = ''] = /^\/(\w+)\/+(.*)$/.exec(url.pathname) ?? [];
    const path = `/${rest.replace(/\/{2,}/g, '/')}`;
    const fields = await readRequest(request, url);
    const operationField = relays[`${role} ${path}`];
    const operation: string = operationField ? fields[operationField] : `${request.method} ${path}`;
    const name = `${role} ${operationField ? `${request.method} ${path} ` : ''}${operation}`;

    const session = sessionOf(world, request.headers);
    // Beside a real back end nobody reads the calls, and they would fill the memory.
    if (!world.guests) calls.push({ name, fields, account: session.account?.account });
    const fault = faults.meet(name);
    if (fault.delay) await new Promise(result => setTimeout(result, fault.delay));
    if (fault.lost === 'request') return lostAnswer(`the request ${name}`, fault.instead);

    const { endpoint = missingEndpoint(name), params } = findEndpoint(`${role} ${operation}`);
    if (!endpoint.open && !path.endsWith('.api') && !session.account)
      return sessionEnded(role, session.over);
    const result = await runEndpoint(endpoint, fault.refuse, {
      fields: { ...fields, ...params },
      account: session.account as Account,
      world,
      headers: request.headers,
      origin: url.origin,
    });
    if (fault.lost === 'answer') return lostAnswer(`the answer to ${name}`, fault.instead);
    const response = envelope(role, result);
    return fault.alter ? alterAnswer(response, fault.alter, fault.lostThird ?? 0, name) : response;
  }

  return {
    /** Rejects if the connection should break; the server then closes it without an answer. */
    async fetch(request: Request): Promise<Response> {
      const url = new URL(request.url);
      return url.pathname.startsWith('/standin/') ? control(request, url) : answer(request, url);
    },
    get world() {
      return world;
    },
    faults,
    /** All requests so far, the newest last. */
    calls,
    /** The requests whose names contain the text. */
    sent: (text: string) => calls.filter(call => call.name.includes(text)),
    /** Signs an account in without the sign-in page, and returns the answer of the sign-in request. */
    signIn: (name = demoAccount.userName) => openSession(world, accountNamed(world, name)),
    /** Ends an account's sessions. `elsewhere`: because the account was signed in on another device. */
    expire: (account: string, elsewhere = false) => endSession(world, account, elsewhere),
  };
}

export type Standin = ReturnType<typeof createStandin>;
