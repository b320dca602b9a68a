/**
 * Interprets the different ways in which back ends accept and refuse requests. Callers get the content, a
 * `BackendRefusal` or a `NoAnswer`, and need not look into the answer.
 */
import { ShownError } from '../ShownError';
import type { Answer } from './types';

/**
 * The back end refused the request. The message can be shown to users. The error also has the fields of the
 * answer.
 */
export class BackendRefusal extends ShownError {}

/** Nobody knows whether the request had an effect. */
export class NoAnswer extends Error {
  constructor(message = '请求超时') {
    super(message);
  }
}

/** The device had no network, so the request had no effect. */
export class NotSent extends ShownError {
  constructor() {
    super('网络异常，请联网后重试');
  }
}

/** Whether a code means success. Back ends have many variants. */
export const isAcceptedCode = (code: unknown) =>
  !code || code === 'success' || Number(code) === 0 || Number(code) === 200;

/** Whether the answer is a web page. Then another server on the way has sent it, not the back end. */
export const isWebPage = (answer: Answer) => typeof answer === 'string' && /^\s*</.test(answer);

/** Parses answers that are a text with JSON, as the gateway sends them. */
export function parseJson(answer: Answer): Answer {
  if (typeof answer !== 'string') return answer;
  try {
    return JSON.parse(answer);
  } catch {
    return answer;
  }
}

/** The value at a path such as 'data.content'. */
export const valueAtPath = (answer: Answer, path: string): Answer =>
  path ? path.split('.').reduce((inner, name) => inner?.[name], answer) : answer;

const reasons =
  'msg message returnMsg text data data.msg data.message data.errMsg error b2berror'.split(' ');

/**
 * The reason in an answer, which each back end puts into another field. The field `first` is checked before
 * all others.
 */
export const reasonIn = (answer: Answer, first = 'msg'): string | undefined =>
  [first, ...reasons]
    .map(path => valueAtPath(answer, path))
    .find(reason => reason && typeof reason === 'string');

const isFalse = (value: unknown) => value === false || value === 'false';

/** The mall refuses with nothing but a reason. */
const isOnlyReason = (answer: Answer) =>
  !!answer?.message &&
  Object.entries(answer).every(([name, value]) => name === 'message' || value === null);

/** Whether the answer is a refusal. Each back end has its own field for that. */
export function refuses(answer: Answer): boolean {
  const { code, success, returnCode, successful, type, status, error, ErrorCode, flag } =
    answer ?? {};
  // The terminal system uses one of two fields.
  if (returnCode !== undefined) return success !== true && Number(returnCode) !== 100;
  return (
    !isAcceptedCode(code) ||
    !isAcceptedCode(ErrorCode) ||
    [success, successful, status].some(isFalse) ||
    Number(successful ?? 1) === 0 ||
    (flag !== undefined && !['true', '1', '200'].includes(`${flag}`)) ||
    type === 'N' ||
    type === 'error' ||
    (!!error && typeof error === 'string') ||
    isOnlyReason(answer)
  );
}

/** Whether the answer is `{}`, which is neither a refusal nor an answer. */
export const isEmptyAnswer = (answer: Answer) =>
  answer?.constructor === Object && Object.keys(answer).length === 0;

export const accepts = (answer: Answer) => answer !== '' && answer !== null && !refuses(answer);

/** The error for an answer that was not accepted: it is a refusal, or has no content. */
export function failureIn(
  answer: Answer,
  fallback = '系统异常',
  reason?: string,
): BackendRefusal | NoAnswer {
  if (answer?.code === undefined && !refuses(answer)) return new NoAnswer('系统异常');
  const message = reasonIn(answer, reason) ?? fallback;
  return Object.assign(new BackendRefusal(message), answer, { name: 'Error', message });
}
