import { useRef } from 'react';
import { blockImpatientTap } from '../../core/kit/SecondTap';
import { outcome, UnknownResult } from '../../core/outcome';
import { confirm, notice } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';

interface SubmissionOptions {
  /**
   * The list that shows whether a request without an answer arrived, for instance "采购订单". Not needed if
   * sending twice does no harm.
   */
  lookAt?: string;
  /** Replaces the default message for an unknown result. */
  unknownMessage?: string;
  /** Refuses to send again after an unknown result, because that could cost money twice. */
  neverResend?: boolean;
  /** Identifies the record, so that a new form for the same record also asks after an unknown result. */
  recordKey?: string;
}

/** The keys of records for which a request got no answer. */
const doubtful = new Set<string>();

/**
 * Makes sure that a form is sent only once. After success it can't be sent again, even if the user comes
 * back to it. After an unknown result the user is asked first.
 */
export function useSubmission<Args extends unknown[], Answer>(
  send: (...args: Args) => Promise<Answer>,
  { lookAt, neverResend, recordKey = '', ...texts }: SubmissionOptions,
) {
  const state = useRef<'open' | 'sending' | 'accepted' | 'unknown'>(
    doubtful.has(recordKey) ? 'unknown' : 'open',
  );
  const defaultMessage = lookAt
    ? `提交结果未知，请先到“${lookAt}”确认`
    : '提交结果未知，请重新提交';
  const { unknownMessage = defaultMessage } = texts;

  return async function submit(...args: Args): Promise<Answer> {
    if (state.current === 'sending') throw new ShownError('正在提交，请稍候', 'info');
    if (state.current === 'accepted') throw new ShownError('已提交成功，请勿重复提交', 'info');
    if (state.current === 'unknown') {
      if (neverResend) throw new UnknownResult(unknownMessage);
      if (lookAt && !(await confirm(`${unknownMessage}。仍要重新提交吗？`)))
        throw new ShownError('', 'silent');
    }
    const before = state.current;
    state.current = 'sending';
    try {
      const answer = await outcome(() => send(...args), unknownMessage);
      state.current = 'accepted';
      doubtful.delete(recordKey);
      blockImpatientTap();
      return answer;
    } catch (error) {
      // A refusal says nothing about an earlier try whose result is unknown.
      state.current = error instanceof UnknownResult ? 'unknown' : before;
      if (recordKey && error instanceof UnknownResult) doubtful.add(recordKey);
      throw error;
    }
  };
}

/** Handles the failure of a submission: an unknown result is shown until the user closes it. */
export async function showUntilRead(failure: Error): Promise<never> {
  if (!(failure instanceof UnknownResult)) throw failure;
  await notice(failure.message);
  throw new ShownError('', 'silent');
}
