import { type RefObject, useRef } from 'react';
import { Toast } from '../../../core/kit';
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

/** With `once`, a user who has agreed isn't asked again when the form is sent another time. */
interface Once extends Wording {
  once?: boolean;
}

type BeforeSending = DialogQuestion | Once | false;

/** One way to send a form. */
export interface Sending<V, Answer = unknown> {
  /** In the order in which the user is told. */
  checks?: Check<V>[];
  /** Asked once nothing is wrong, one after the other; any "no" leads back to the form. */
  confirm?: DialogQuestion | ((values: V) => BeforeSending | BeforeSending[]);
  send: (values: V) => Promise<Answer>;
  /** With this title a refusal stays until the user closes it; without one it is a short message. */
  refusalTitle?: string;
  /** A refusal may have done a part of it: once that is read, the form closes. */
  closesAfterRefusal?: boolean;
  /** Told once the back end has accepted it; some say it in their own words. */
  done?: string | ((answer: Answer, values: V) => string);
  /** What follows an accepted form; back to the page before without it. */
  afterwards?(answer: Answer, values: V): unknown;
}

/** A page that lists what was sent, by the name that users know, and by the app's. */
export type ListOfSent = string | (Target & { name: string });

interface SendingOptions {
  lookAt?: ListOfSent;
  neverResend?: boolean;
  recordKey?: string;
  /** Begins the form anew in place of leaving it. */
  startOver?: () => unknown;
  /** After a failure: somebody else may have decided on the record. */
  onFailure?: (failure: Error) => unknown;
  /** Becomes true when it was sent without an answer. */
  doubtful: RefObject<boolean>;
}

async function ask<V>(asked: Sending<V>['confirm'], values: V, agreed: Set<unknown>) {
  const questions = typeof asked === 'function' ? asked(values) : asked;
  for (const question of [questions].flat()) {
    if (!question) continue;
    const { once, content }: Once = typeof question === 'string' ? {} : question;
    if (once && agreed.has(content)) continue;
    if (!(await confirm(question))) throw new ShownError('', 'silent');
    if (once) agreed.add(content);
  }
}

/**
 * A refusal with a title, and an unknown result, stay until the user closes them. An unknown result
 * offers the list that shows whether it arrived; it opens above the form, which keeps all that was
 * entered.
 */
async function tellFailure(
  failure: Error,
  title?: string,
  lookAt?: ListOfSent,
  never?: boolean,
  leave?: () => void,
): Promise<never> {
  if (failure instanceof UnknownResult && typeof lookAt === 'object') {
    const ways = { ok: `查看${lookAt.name}`, cancel: '知道了' };
    if (await confirm(failure.message, ways)) {
      // The list would lead back to a form that never sends again, so it replaces that form.
      if (never) NavigationService.leaveFor(lookAt.route, lookAt.params);
      else void visitPage(lookAt.route, lookAt.params);
    }
  } else if (title && failure instanceof BackendRefusal) {
    if (await notice({ title, content: failure.message })) leave?.();
  } else return showUntilRead(failure);
  throw new ShownError('', 'silent');
}

/**
 * Checks, asks, sends, tells the result and goes on. If a form has several buttons that send, what one of
 * them has sent no other sends again.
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
  const late = useReloadInFront();
  const agreed = useRef(new Set<unknown>());
  const submit = useSubmission((send: () => Promise<unknown>) => send(), {
    lookAt: typeof lookAt === 'object' ? lookAt.name : lookAt,
    neverResend,
    recordKey,
  });

  async function run<Answer>(sending: Sending<V, Answer>, entered: V) {
    const { checks = [], confirm: question, send, refusalTitle, closesAfterRefusal } = sending;
    const values = await check(entered, checks);
    await ask(question, values, agreed.current);
    const answer = (await submit(() => send(values)).catch(failure =>
      tellFailure(
        failure,
        refusalTitle,
        lookAt,
        neverResend,
        closesAfterRefusal ? leave : undefined,
      ).finally(() => {
        onFailure?.(failure);
        if (!(failure instanceof UnknownResult)) return;
        doubtful.current = true;
        late();
      }),
    )) as Answer;
    return { values, answer };
  }

  return async function press<Answer>(sending: Sending<V, Answer>, entered: V) {
    const { done, afterwards } = sending;
    // Nothing can be changed between the checks and what is sent.
    const { values, answer } = await whileBusy(run(sending, entered));
    if (done) Toast.success(typeof done === 'function' ? done(answer, values) : done);
    return afterwards ? afterwards(answer, values) : (startOver ?? leave)();
  };
}
