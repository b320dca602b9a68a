import { useRef } from 'react';
import { outcome, UnknownResult } from '../../core/outcome';
import { confirm, notice } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';

interface SubmissionOptions {
  /**
   * Where the user sees whether it arrived, when no answer came: "采购订单". What can simply be sent
   * again, as a changed record can, needs none.
   */
  lookAt?: string;
  /** Told in place of the usual words when no answer came. */
  unknownMessage?: string;
  /** What would cost money twice is never sent again from the same form. */
  neverResend?: boolean;
  /** The record that it is for, where a form that is opened anew can't show what became of the last. */
  recordKey?: string;
}

/** Records for which something was sent without an answer. */
const doubtful = new Set<string>();

/**
 * Sends what a form holds at most once. An accepted form can't be sent again, also when the user
 * comes back to it; when no answer came the user is told that the result is unknown.
 */
export function useSubmission<Args extends unknown[], Answer>(
  send: (...args: Args) => Promise<Answer>,
  { lookAt, neverResend, recordKey = '', ...told }: SubmissionOptions,
) {
  const state = useRef<'open' | 'sending' | 'accepted' | 'unknown'>(
    doubtful.has(recordKey) ? 'unknown' : 'open',
  );
  const usual = lookAt ? `提交结果未知，请先到“${lookAt}”确认` : '提交结果未知，请重新提交';
  const { unknownMessage = usual } = told;

  return async function submit(...args: Args): Promise<Answer> {
    if (state.current === 'sending') throw new ShownError('正在提交，请稍候', 'info');
    if (state.current === 'accepted') throw new ShownError('已提交成功，请勿重复提交', 'info');
    if (state.current === 'unknown') {
      if (neverResend) throw new UnknownResult(unknownMessage);
      if (lookAt && !(await confirm(`${unknownMessage}。仍要重新提交吗？`)))
        throw new ShownError('', 'silent');
    }
    state.current = 'sending';
    try {
      const answer = await outcome(() => send(...args), unknownMessage);
      state.current = 'accepted';
      doubtful.delete(recordKey);
      return answer;
    } catch (error) {
      state.current = error instanceof UnknownResult ? 'unknown' : 'open';
      if (recordKey && error instanceof UnknownResult) doubtful.add(recordKey);
      throw error;
    }
  };
}

/** For a submission's failure: an unknown result stands until the user has read it. */
export async function showUntilRead(failure: Error): Promise<never> {
  if (!(failure instanceof UnknownResult)) throw failure;
  await notice(failure.message);
  throw new ShownError('', 'silent');
}
