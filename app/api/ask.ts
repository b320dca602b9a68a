import { type Answer, accepted, HttpFailure, type RequestOptions } from '../core/request';
import type { Endpoint } from './endpoints';

/** What the callers add by themselves where an endpoint declares it. */
const usual = { isNewRequest: true, loginType: 'CS' };
type Usual = keyof typeof usual;

/** The fields that a caller thinks of by itself. */
export type Own<Fields> = Omit<Fields, Usual> & Partial<Pick<Fields, Usual & keyof Fields>>;

export interface Judgement {
  /** The codes that accept, or a test of the whole answer, where it isn't the usual envelope. */
  ok?: (string | number)[] | ((answer: Answer) => unknown);
  /** Where the payload lies ('data.content'), '' for the whole answer, or a function of it. */
  pick?: string | ((answer: Answer) => unknown);
  options?: RequestOptions;
}

/** The answer's own reason, in whichever field its back end puts it. */
export function reasonOf(answer: Answer): string {
  const reasons = [answer?.msg, answer?.message, answer?.returnMsg, answer?.text];
  return reasons.find(reason => typeof reason === 'string' && reason) ?? '系统异常';
}

/** Why a request was not done: the message can be shown, the answer's fields stand beside it. */
const refused = (answer: Answer) =>
  Object.assign(new Error(), answer, { message: reasonOf(answer) });

function accepts(answer: Answer, ok: Judgement['ok']) {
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

/** The payload of an answer that was accepted; throws its reason otherwise. */
export async function judge(asked: Promise<Answer>, { ok, pick }: Judgement = {}): Promise<Answer> {
  const answer = await asked.catch(failure => {
    throw failure instanceof HttpFailure ? refused(failure.response.data) : failure;
  });
  // The request core has told the user and shows the sign-in page.
  if (answer === undefined) throw new Error('请登录');
  if (!accepts(answer, ok)) throw refused(answer);
  return payload(answer, pick);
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
  return judge(endpoint.send(values, judgement?.options), judgement);
}
