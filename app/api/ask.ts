import {
  type Answer,
  accepts,
  at,
  failureIn,
  isEmptyAnswer,
  type RequestOptions,
} from '../core/request';
import { ShownError } from '../core/ShownError';
import type { Endpoint } from './endpoints';

/** Fields that are added to every call whose endpoint declares them. */
const usual = { isNewRequest: true, loginType: 'CS' };
type Usual = keyof typeof usual;

/** An endpoint's fields; those that are added by themselves are optional. */
export type Own<Fields> = Omit<Fields, Usual> & Partial<Pick<Fields, Usual & keyof Fields>>;

export interface Judgement {
  /** The codes that accept, or a test of the whole answer, where it isn't the usual envelope. */
  ok?: (string | number)[] | ((answer: Answer) => unknown);
  /** Picks the wanted part of the answer, if that isn't the payload of the endpoint's line. */
  pick?: (answer: Answer) => unknown;
  options?: RequestOptions;
  /** Where a refusal's reason is, if `msg` only says that it was refused: 'data.message'. */
  reason?: string;
  /** The message for a refusal without a reason. */
  otherwise?: string;
}

/** Accepts every answer: the caller reads refusals by itself. */
export const raw = { ok: () => true };

/** The same for callers: `pick` may also be the payload's path, '' for the whole answer. */
interface Reading extends Omit<Judgement, 'pick'> {
  pick?: string | Judgement['pick'];
}

/** For back ends that accept or refuse by `success` alone: without it the answer counts as refused. */
export const succeeded = (answer: Answer) => answer.success && accepts(answer);

const isAccepted = (answer: Answer, ok?: Judgement['ok']): unknown => {
  if (typeof ok === 'function') return ok(answer);
  return ok ? ok.some(code => String(code) === String(answer?.code)) : accepts(answer);
};

/** An answer without a code is what was asked for; any other holds it in one of two fields. */
function payload(answer: Answer, pick: Reading['pick']) {
  if (typeof pick === 'function') return pick(answer);
  if (pick !== undefined) return at(answer, pick);
  const { code, returnCode, data, returnData } = answer ?? {};
  const bare = code === undefined && returnCode === undefined && data === undefined;
  return bare ? answer : (data ?? returnData);
}

/**
 * Back ends write null for missing values. Screens get undefined instead, so that their defaults apply.
 */
function withoutNulls(part: Answer): Answer {
  if (Array.isArray(part)) return part.map(withoutNulls);
  if (part?.constructor !== Object) return part ?? undefined;
  const members = Object.entries(part).filter(([, member]) => member !== null);
  return Object.fromEntries(members.map(([name, member]) => [name, withoutNulls(member)]));
}

/** The payload of an answer that was accepted; throws its reason otherwise. */
export async function judgeAnswer(asked: Promise<Answer>, how: Reading = {}): Promise<Answer> {
  const { ok, pick, otherwise, reason } = how;
  const answer = await asked;
  // The login has ended: the request core has told the user, and shows the sign-in page.
  if (answer === undefined) throw new ShownError('请登录', 'silent');
  if (isEmptyAnswer(answer) || !isAccepted(answer, ok)) throw failureIn(answer, otherwise, reason);
  return withoutNulls(payload(answer, pick));
}

/** A record without undeclared fields: they would never be sent. */
export type Exact<Sent, Fields> = Sent & Record<Exclude<keyof Sent, keyof Fields>, never>;

/** The arguments of a call: the fields are required if the endpoint has required ones. */
export type Given<Fields, Sent, How = Judgement> =
  object extends Own<Fields>
    ? [fields?: Exact<Sent, Own<Fields>>, how?: How]
    : [fields: Exact<Sent, Own<Fields>>, how?: How];

interface Picking<Picked> extends Judgement {
  pick: (answer: Answer) => Picked;
}

/** For callers: adds the usual fields; the caller sets the type of the answer. */
export function sendAndJudge(
  endpoint: Endpoint<Answer, Answer>,
  fields: object = {},
  how: Reading = {},
): Promise<Answer> {
  const { query, fields: body } = endpoint.template();
  const declared = [...query, ...body].map(field => field.name);
  const added = Object.entries(usual).filter(([name]) => declared.includes(name));
  const values = { ...Object.fromEntries(added), ...fields };
  // The answer is checked only here, so that `ok` alone decides.
  const options = { notJson: !how.options?.verification, ...how.options };
  return judgeAnswer(endpoint.send(values, options), { pick: endpoint.payloadAt, ...how });
}

interface Ask {
  <Fields, Sent extends Own<Fields>, Picked>(
    endpoint: Endpoint<Fields>,
    fields: Exact<Sent, Own<Fields>>,
    how: Picking<Picked>,
  ): Promise<Picked>;
  <Fields, Payload, Sent extends Own<Fields>>(
    endpoint: Endpoint<Fields, Payload>,
    ...given: Given<Fields, Sent>
  ): Promise<Payload>;
}

/**
 * Asks a back end: the payload that the endpoint's line names, or an error whose message can be shown.
 * Fields that are undefined aren't sent.
 */
export const ask: Ask = (endpoint: Endpoint<Answer>, fields?: object, how?: Judgement) =>
  sendAndJudge(endpoint, fields, how);

/**
 * Asks an endpoint with its fields, or takes over another caller's request, and gives the whole accepted
 * answer. The last argument says how to read it.
 */
export async function wholeAnswer<Shape extends Pick<Judgement, 'ok'>>(
  asked: Promise<Answer> | Endpoint<Answer, Answer>,
  given: unknown[],
): Promise<[answer: Answer, shape: Shape | undefined]> {
  const called = typeof asked === 'function';
  const shape = given[called ? 1 : 0] as Shape | undefined;
  const judgement = { ok: shape?.ok, pick: '' };
  const answer = called
    ? sendAndJudge(asked, given[0] as object, judgement)
    : judgeAnswer(asked, judgement);
  return [await answer, shape];
}
