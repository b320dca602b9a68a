import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import { showFailure } from '../../../core/controls/Button';
import { useBack } from '../../../core/kit/useBack';
import { whileBusy } from '../../../core/kit/whileBusy';
import { confirm, type Wording } from '../../../core/popups/dialogs';
import { isSame } from '../isSame';
import { useLeave } from '../useLeave';
import type { Field } from './fields';

/** What is asked before a form is left. */
export interface Leaving<V> extends Wording {
  /** Asks only then: an untouched form closes at once. */
  when?: (values: V) => unknown;
  /** Saves what was entered. If that fails twice, the form closes all the same. */
  save?: (values: V) => Promise<unknown>;
}

/** What a form holds when it is left. */
export interface HeldValues<V> {
  /** With what it began. */
  initial?: V;
  values?: V;
  /** It was sent without an answer: to save a draft now could undo what has arrived. */
  doubtful?: boolean;
}

/** Nothing that was entered is lost by a slip of the thumb. */
export const unsent = { content: '离开后已填写的内容将丢失。', ok: '离开', cancel: '继续填写' };

/** Lines take long to enter: a form to which they can be added asks, unless they are as they were. */
export function leavingLines<V>(
  fields: Field<V>[],
  held: RefObject<HeldValues<V>>,
): Leaving<V> | undefined {
  const keys = fields.flatMap(field =>
    field.kind === 'lines' && (field.blank || field.pick) ? field.key : [],
  );
  const isChanged = (values: V) =>
    keys.some(key => !isSame(values[key], held.current.initial?.[key]));
  return keys.length ? { ...unsent, when: isChanged } : undefined;
}

/** Leaves a form; if something was entered, only once the user has agreed. */
export function useLeaving<V>(leaving: Leaving<V> | undefined, held: RefObject<HeldValues<V>>) {
  const leave = useLeave();
  const refused = useRef(false);
  return async function ask() {
    const { values, doubtful } = held.current;
    if (leaving && values && (leaving.when?.(values) ?? true)) {
      const { save, ...question } = leaving;
      const saves = save && !doubtful;
      // This text promises that a draft is saved.
      if (save && !saves) question.content = undefined;
      if (!(await confirm(question))) return;
      if (saves) {
        await whileBusy(save(values)).catch(failure => {
          if (refused.current) return;
          refused.current = true;
          throw failure;
        });
      }
    }
    leave();
  };
}

/** The phone's back key and the browser's ask, too. A swipe can't ask, so it is switched off. */
export function LeavingGuard({ ask }: { ask: () => Promise<void> }) {
  const navigation = useNavigation();
  useBack(() => void ask().catch(showFailure));
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
  return null;
}
