/**
 * Reads the different ways in which back ends accept and refuse. Callers get the payload, a
 * `BackendRefusal` or a `NoAnswer`, and need not read the answer's envelope.
 */
import { ShownError } from '../ShownError';
import type { Answer } from './types';

/** The back end refused. The message can be shown; the answer's fields are on the error, too. */
export class BackendRefusal extends ShownError {}

/** It is unknown whether the back end did what it was asked. */
export class NoAnswer extends Error {
  constructor(message = '请求超时') {
    super(message);
  }
}

/** Is this the code of an accepted request? Back ends spell it in many ways. */
export const isAcceptedCode = (code: unknown) =>
  !code || code === 'success' || Number(code) === 0 || Number(code) === 200;

/** A web page in place of an answer: a server on the way has sent it, not the back end. */
export const isWebPage = (answer: Answer) => typeof answer === 'string' && /^\s*</.test(answer);

/** The gateway sends its answer as a text that holds JSON. */
export function parseJson(answer: Answer): Answer {
  if (typeof answer !== 'string') return answer;
  try {
    return JSON.parse(answer);
  } catch {
    return answer;
  }
}

/** The value at a path like 'data.content' in an answer. */
export const valueAtPath = (answer: Answer, path: string): Answer =>
  path ? path.split('.').reduce((inner, name) => inner?.[name], answer) : answer;

const reasons =
  'msg message returnMsg text data data.msg data.message data.errMsg error b2berror'.split(' ');

/** The answer's own reason, in whichever field its back end puts it; `first` is looked at before all others. */
export const reasonIn = (answer: Answer, first = 'msg'): string | undefined =>
  [first, ...reasons]
    .map(path => valueAtPath(answer, path))
    .find(reason => reason && typeof reason === 'string');

const isNo = (value: unknown) => value === false || value === 'false';

/** Does the answer say no? Each back end has a field of its own for it. */
export function refuses(answer: Answer): boolean {
  const { code, success, returnCode, successful, type, status, error, ErrorCode, flag } =
    answer ?? {};
  // The terminal platform says it in one of two fields.
  if (returnCode !== undefined) return success !== true && Number(returnCode) !== 100;
  return (
    !isAcceptedCode(code) ||
    !isAcceptedCode(ErrorCode) ||
    [success, successful, status].some(isNo) ||
    Number(successful ?? 1) === 0 ||
    (flag !== undefined && !['true', '1', '200'].includes(`${flag}`)) ||
    type === 'N' ||
    type === 'error' ||
    (!!error && typeof error === 'string')
  );
}

/** `{}` is no answer, though it doesn't say no. */
export const isEmptyAnswer = (answer: Answer) =>
  answer?.constructor === Object && Object.keys(answer).length === 0;

export const accepts = (answer: Answer) => answer !== '' && answer !== null && !refuses(answer);

/** Why an answer was not accepted: it is a refusal, or it lacks what was asked for. */
export function failureIn(
  answer: Answer,
  otherwise = '系统异常',
  reason?: string,
): BackendRefusal | NoAnswer {
  if (answer?.code === undefined && !refuses(answer)) return new NoAnswer('系统异常');
  const message = reasonIn(answer, reason) ?? otherwise;
  return Object.assign(new BackendRefusal(message), answer, { name: 'Error', message });
}
