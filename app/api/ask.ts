import {
  type Answer,
  accepts,
  failureIn,
  isEmptyAnswer,
  type RequestOptions,
  valueAtPath,
} from '../core/request';
import { ShownError } from '../core/ShownError';
import type { Endpoint } from './endpoints';
import type { Arguments, OnlyDeclared } from './onlyDeclared';

/** Fields that are added to every call whose endpoint declares them. */
const commonFields = { isNewRequest: true, loginType: 'CS' };
type CommonField = keyof typeof commonFields;

/** An endpoint's fields; the ones that are added automatically are optional. */
export type Own<Fields> = Omit<Fields, CommonField> &
  Partial<Pick<Fields, CommonField & keyof Fields>>;

export interface Judgement {
  /** The codes of accepted answers, or a test of the whole answer if it has no usual envelope. */
  ok?: (string | number)[] | ((answer: Answer) => unknown);
  /** Returns the wanted part of the answer, if it isn't the payload that the endpoint declares. */
  pick?: (answer: Answer) => unknown;
  options?: RequestOptions;
  /** Path of a refusal's reason, if `msg` only says that the request was refused: 'data.message'. */
  reason?: string;
  /** The message for a refusal without a reason. */
  otherwise?: string;
}

/** Accepts every answer, so that the caller can handle refusals itself. */
export const raw = { ok: () => true };

/** Like `Judgement`, but `pick` may also be the payload's path, or '' for the whole answer. */
interface Reading extends Omit<Judgement, 'pick'> {
  pick?: string | Judgement['pick'];
}

/** For back ends that mark accepted answers with `success`: an answer without it counts as refused. */
export const succeeded = (answer: Answer) => answer.success && accepts(answer);

const isAccepted = (answer: Answer, ok?: Judgement['ok']): unknown => {
  if (typeof ok === 'function') return ok(answer);
  return ok ? ok.some(code => String(code) === String(answer?.code)) : accepts(answer);
};

const envelope = ['code', 'success', 'returnCode', 'data', 'returnData'];

/** Whether the answer is the payload itself, without any field of an envelope. */
export const isBare = (answer: Answer) => envelope.every(field => answer?.[field] === undefined);

function payload(answer: Answer, pick: Reading['pick']) {
  if (typeof pick === 'function') return pick(answer);
  if (pick !== undefined) return valueAtPath(answer, pick);
  return isBare(answer) ? answer : (answer.data ?? answer.returnData);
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
export async function judgeAnswer(
  request: Promise<Answer>,
  judgement: Reading = {},
): Promise<Answer> {
  const { ok, pick, otherwise, reason } = judgement;
  const answer = await request;
  // The session has ended. The user has already been informed, and sees the sign-in page.
  if (answer === undefined) throw new ShownError('请登录', 'silent');
  if (isEmptyAnswer(answer) || !isAccepted(answer, ok)) throw failureIn(answer, otherwise, reason);
  return withoutNulls(payload(answer, pick));
}

interface Picking<Picked> extends Judgement {
  pick: (answer: Answer) => Picked;
}

/** Adds the common fields, sends the request and checks its answer. */
export function sendAndJudge(
  endpoint: Endpoint<Answer, Answer>,
  fields: object = {},
  judgement: Reading = {},
): Promise<Answer> {
  const { query, fields: body } = endpoint.template();
  const declared = [...query, ...body].map(field => field.name);
  const commonValues = Object.entries(commonFields).filter(([name]) => declared.includes(name));
  const values = { ...Object.fromEntries(commonValues), ...fields };
  // The answer is checked only here, so that `ok` alone decides.
  const options = { notJson: !judgement.options?.verification, ...judgement.options };
  return judgeAnswer(endpoint.send(values, options), { pick: endpoint.payloadAt, ...judgement });
}

interface Ask {
  <Fields, Sent extends Own<Fields>, Picked>(
    endpoint: Endpoint<Fields>,
    fields: OnlyDeclared<Sent, Own<Fields>>,
    judgement: Picking<Picked>,
  ): Promise<Picked>;
  <Fields, Payload, Sent extends Own<Fields>>(
    endpoint: Endpoint<Fields, Payload>,
    ...args: Arguments<Own<Fields>, Sent, Judgement>
  ): Promise<Payload>;
}

/**
 * Sends a request. Returns the payload that the endpoint declares, or throws an error with a message for users.
 * Fields that are undefined aren't sent.
 */
export const ask: Ask = (endpoint: Endpoint<Answer>, fields?: object, judgement?: Judgement) =>
  sendAndJudge(endpoint, fields, judgement);

/**
 * For `pages` and `options`, which take an endpoint with its fields, or another caller's request. Returns the
 * whole accepted answer, and the last of their arguments, which describes how to read it.
 */
export async function wholeAnswer<Shape extends Pick<Judgement, 'ok'>>(
  request: Promise<Answer> | Endpoint<Answer, Answer>,
  args: unknown[],
): Promise<[answer: Answer, shape: Shape | undefined]> {
  const isEndpoint = typeof request === 'function';
  const shape = args[isEndpoint ? 1 : 0] as Shape | undefined;
  const judgement = { ok: shape?.ok, pick: '' };
  const answer = isEndpoint
    ? sendAndJudge(request, args[0] as object, judgement)
    : judgeAnswer(request, judgement);
  return [await answer, shape];
}
