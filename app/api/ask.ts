import { type Answer, accepted, HttpFailure, type RequestOptions } from '../core/request';
import { session } from '../core/store';
import type { Endpoint } from './endpoints';

/** What the callers add by themselves where an endpoint declares it. */
const usual = { isNewRequest: true, loginType: 'CS' };
type Usual = keyof typeof usual;

/** An endpoint's fields, less what the callers add. */
export type Own<Fields> = Omit<Fields, Usual> & Partial<Pick<Fields, Usual & keyof Fields>>;

export interface Judgement {
  /** The codes that accept, or a test of the whole answer, where it isn't the usual envelope. */
  ok?: (string | number)[] | ((answer: Answer) => unknown);
  /** Where the payload lies ('data.content'), '' for the whole answer, or a function of it. */
  pick?: string | ((answer: Answer) => unknown);
  options?: RequestOptions;
}

/** The answer's own reason, in whichever field its back end puts it. */
function reasonOf(answer: Answer): string {
  const reasons = [answer?.msg, answer?.message, answer?.returnMsg, answer?.text];
  return reasons.find(reason => typeof reason === 'string' && reason) ?? '系统异常';
}

/** Why a request was not done: the message can be shown, the answer's fields stand beside it. */
const refused = (answer: Answer) =>
  Object.assign(new Error(), answer, { message: reasonOf(answer) });

/** An answer with an HTTP status of its own keeps it, for pages know a refused login by that. */
function explained(failure: unknown) {
  if (failure instanceof HttpFailure) failure.message = reasonOf(failure.response.data);
  return failure;
}

/** Is this an accepted answer? Each back end says it in its own way. */
export function accepts(answer: Answer, ok?: Judgement['ok']): unknown {
  if (typeof ok === 'function') return ok(answer);
  if (ok) return ok.some(code => String(code) === String(answer?.code));
  const { code, success, returnCode } = answer ?? {};
  // The terminal platform says it in one of two fields of its own.
  if (returnCode !== undefined) return success === true || Number(returnCode) === 100;
  return accepted(code) && success !== false;
}

/** What lies at 'data.content' in an answer. */
export const at = (answer: Answer, path: string): Answer =>
  path ? path.split('.').reduce((inner, name) => inner?.[name], answer) : answer;

function payload(answer: Answer, pick: Judgement['pick']) {
  if (typeof pick === 'function') return pick(answer);
  if (pick !== undefined) return at(answer, pick);
  return [answer?.data, answer?.returnData, answer].find(part => part !== undefined);
}

/**
 * Back ends write null for what isn't there. Screens know only what is missing, for which defaults
 * stand in.
 */
function withoutNulls(part: Answer): Answer {
  if (Array.isArray(part)) return part.map(withoutNulls);
  if (part?.constructor !== Object) return part ?? undefined;
  const members = Object.entries(part).filter(([, member]) => member !== null);
  return Object.fromEntries(members.map(([name, member]) => [name, withoutNulls(member)]));
}

/** The payload of an answer that was accepted; throws its reason otherwise. */
export async function judge(asked: Promise<Answer>, { ok, pick }: Judgement = {}): Promise<Answer> {
  const answer = await asked.catch(failure => {
    throw explained(failure);
  });
  // After an ended login the request core has told the user and shows the sign-in page.
  if (answer === undefined) throw new Error(session().ssoLoginToken ? '系统异常' : '请登录');
  if (!accepts(answer, ok)) throw refused(answer);
  return withoutNulls(payload(answer, pick));
}

type Given<Fields> =
  object extends Own<Fields>
    ? [fields?: Own<Fields>, judgement?: Judgement]
    : [fields: Own<Fields>, judgement?: Judgement];

/** Asks a back end: the payload of its answer, or an error whose message can be shown. */
export function ask<Fields, Payload = Answer>(
  endpoint: Endpoint<Fields>,
  ...[fields, judgement]: Given<Fields>
): Promise<Payload> {
  const { query, fields: body } = endpoint.template();
  const declared = [...query, ...body].map(field => field.name);
  const added = Object.entries(usual).filter(([name]) => declared.includes(name));
  const values = { ...Object.fromEntries(added), ...fields };
  // The answer is judged here alone, so that `ok` has the only word.
  const options = { notJson: !judgement?.options?.verification, ...judgement?.options };
  return judge(endpoint.send(values, options), judgement);
}

/**
 * Asks an endpoint with its fields, or takes over what another caller asked, and gives the whole
 * accepted answer with the last argument: how to read it.
 */
export async function whole<Shape extends Pick<Judgement, 'ok'>>(
  asked: Promise<Answer> | Endpoint<Answer>,
  given: unknown[],
): Promise<[answer: Answer, shape: Shape | undefined]> {
  const called = typeof asked === 'function';
  const shape = given[called ? 1 : 0] as Shape | undefined;
  const judgement = { ok: shape?.ok, pick: '' };
  const answer = called ? ask(asked, given[0] as object, judgement) : judge(asked, judgement);
  return [await answer, shape];
}
