import { type RefObject, useRef } from 'react';
import { Toast } from '../../../core/kit';
import { isImpatientTap } from '../../../core/kit/SecondTap';
import { whileBusy } from '../../../core/kit/whileBusy';
import { NavigationService, type Target } from '../../../core/NavigationService';
import { UnknownResult } from '../../../core/outcome';
import { visitPage } from '../../../core/popups/askPage';
import { confirm, type DialogQuestion, notice, type Wording } from '../../../core/popups/dialogs';
import { BackendRefusal } from '../../../core/request';
import { ShownError } from '../../../core/ShownError';
import { type Check, check } from '../check';
import { useLeave } from '../useLeave';
import { useReloadInFront } from '../useOnReturn';
import { showUntilRead, useSubmission } from '../useSubmission';

/** With `once`, the question is not repeated after the user has agreed to it. */
interface Question extends Wording {
  once?: boolean;
}

type BeforeSending = DialogQuestion | Question | false;

export interface Sending<V, Answer = unknown> {
  /** Run before sending. The first fault is shown. */
  checks?: Check<V>[];
  /** Questions after the checks, one after the other. Any "no" returns to the form. */
  confirm?: DialogQuestion | ((values: V) => BeforeSending | BeforeSending[]);
  send: (values: V) => Promise<Answer>;
  /** Shows refusals in a dialog with this title. Default: a short message. */
  refusalTitle?: string;
  /** Closes the form after a refusal, because a part may have been saved. Needs `refusalTitle`. */
  closesAfterRefusal?: boolean;
  /** The message after success. */
  done?: string | ((answer: Answer, values: V) => string);
  /** Runs after success. Default: goes back to the previous page. */
  afterwards?(answer: Answer, values: V): unknown;
}

/** The page that lists what was sent: its name for users, and its route if it can be opened. */
export type ListOfSent = string | (Target & { name: string });

interface SendingOptions {
  lookAt?: ListOfSent;
  neverResend?: boolean;
  recordKey?: string;
  /** Runs after success, instead of leaving the page. */
  startOver?: () => unknown;
  /** Runs after a failure, because somebody else may have changed the record. */
  onFailure?: (failure: Error) => unknown;
  /** Set to true when no answer came. */
  doubtful: RefObject<boolean>;
}

async function askQuestions<V>(
  confirmation: Sending<V>['confirm'],
  values: V,
  agreedTo: Set<unknown>,
) {
  const questions = typeof confirmation === 'function' ? confirmation(values) : confirmation;
  for (const question of [questions].flat()) {
    if (!question) continue;
    const { once, content }: Question = typeof question === 'string' ? {} : question;
    if (once && agreedTo.has(content)) continue;
    if (!(await confirm(question))) throw new ShownError('', 'silent');
    if (once) agreedTo.add(content);
  }
}

/**
 * Shows a failure. An unknown result, and a refusal with a title, stay until the user closes them. After an
 * unknown result the user can open the list that shows whether the request arrived. If the form can be sent
 * again, it stays below that list with its values.
 */
async function showSendingFailure(
  failure: Error,
  title?: string,
  lookAt?: ListOfSent,
  neverResend?: boolean,
  leave?: () => void,
): Promise<never> {
  if (failure instanceof UnknownResult && typeof lookAt === 'object') {
    const buttons = { ok: `查看${lookAt.name}`, cancel: '知道了' };
    if (await confirm(failure.message, buttons)) {
      // Going back from the list would lead to a form that can't be sent again, so the list replaces it.
      if (neverResend) NavigationService.leaveFor(lookAt.route, lookAt.params);
      else {
        // "New" in the list opens an empty form, not this one.
        const release = NavigationService.setPageAside();
        void visitPage(lookAt.route, lookAt.params).finally(release);
      }
    }
  } else if (title && failure instanceof BackendRefusal) {
    if (await notice({ title, content: failure.message })) leave?.();
  } else return showUntilRead(failure);
  throw new ShownError('', 'silent');
}

/**
 * Runs the checks and the questions, sends, and shows the result. Several buttons of a form share one, so
 * that no button sends again what another has sent.
 */
export function useSending<V>({
  lookAt,
  neverResend,
  recordKey,
  startOver,
  onFailure,
  doubtful,
}: SendingOptions) {
  const leave = useLeave();
  const reloadInFront = useReloadInFront();
  const agreedTo = useRef(new Set<unknown>());
  const submit = useSubmission((send: () => Promise<unknown>) => send(), {
    lookAt: typeof lookAt === 'object' ? lookAt.name : lookAt,
    neverResend,
    recordKey,
  });

  async function run<Answer>(sending: Sending<V, Answer>, enteredValues: V) {
    const { checks = [], confirm: question, send, refusalTitle, closesAfterRefusal } = sending;
    const values = await check(enteredValues, checks);
    await askQuestions(question, values, agreedTo.current);
    const answer = (await submit(() => send(values)).catch(failure =>
      showSendingFailure(
        failure,
        refusalTitle,
        lookAt,
        neverResend,
        closesAfterRefusal ? leave : undefined,
      ).finally(() => {
        onFailure?.(failure);
        if (!(failure instanceof UnknownResult)) return;
        doubtful.current = true;
        reloadInFront();
      }),
    )) as Answer;
    return { values, answer };
  }

  return async function press<Answer>(sending: Sending<V, Answer>, enteredValues: V) {
    const { done, afterwards } = sending;
    if (isImpatientTap()) return;
    // Users can't change anything between the checks and the answer.
    const { values, answer } = await whileBusy(run(sending, enteredValues));
    if (done) Toast.success(typeof done === 'function' ? done(answer, values) : done);
    return afterwards ? afterwards(answer, values) : (startOver ?? leave)();
  };
}
