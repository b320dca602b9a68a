import { NavigationRouteContext, useNavigation } from '@react-navigation/native';
import { type RefObject, use, useEffect, useRef } from 'react';
import { showFailure } from '../../../core/controls/Button';
import { useLatest } from '../../../core/frames/useLatest';
import { useBack } from '../../../core/kit/useBack';
import { whileBusy } from '../../../core/kit/whileBusy';
import { NavigationService } from '../../../core/NavigationService';
import { confirm, type Wording } from '../../../core/popups/dialogs';
import { askBeforeUnload } from '../../../platform/askBeforeUnload';
import { Uploads } from '../../upload/pageUploads';
import { isBlank } from '../check';
import { isSame } from '../isSame';
import { useLeave } from '../useLeave';
import type { Field } from './fields';

/** The question before a form is left. */
export interface Leaving<V> extends Wording {
  /** Saves what was entered. If that fails twice, the form closes all the same. */
  save?: (values: V) => Promise<unknown>;
}

const unsent = { content: '离开后已填写的内容将丢失。', ok: '离开', cancel: '继续填写' };

/** Whether users have entered something. Forms also keep lists that they load, which don't count. */
export const isChanged = <V extends object>(fields: Field<V>[], values: V, initial: V) =>
  fields.some(({ key }) => {
    const [value, initialValue] = [values[key], initial[key]];
    return !isSame(value, initialValue) && !(isBlank(value) && isBlank(initialValue));
  });

/** Asks after the phone's back key and the browser's back button. A swipe can't ask, so it is switched off. */
export function LeavingGuard({ ask }: { ask: () => Promise<void> }) {
  const navigation = useNavigation();
  useBack(() => void ask().catch(showFailure));
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
  useEffect(askBeforeUnload, []);
  return null;
}

/** Pages with forms in which something was entered. */
const changedPages = new Set<string | undefined>();

/** Call this before a form is replaced by another one: asks if something was entered. */
export const mayDiscard = async () =>
  !changedPages.has(NavigationService.getCurrentNav()?.key) || confirm(unsent);

interface Props<V> {
  leaving?: Leaving<V>;
  values: V;
  /** True if the form was sent and no answer came. A draft isn't saved then: it could replace what has arrived. */
  doubtful?: RefObject<boolean>;
  /** After an unknown result the form can't be sent again, so its values aren't needed any more. */
  neverResend?: boolean;
}

/** Drawn in a form that isn't left without a question. */
export function AskToLeave<V>({ leaving = unsent, values, doubtful, neverResend }: Props<V>) {
  const leave = useLeave();
  const hasFailed = useRef(false);
  const page = use(NavigationRouteContext)?.key;
  const uploads = use(Uploads);
  // An upload may end while the question is open.
  const latestValues = useLatest(values);
  useEffect(() => {
    changedPages.add(page);
    return () => void changedPages.delete(page);
  }, [page]);
  async function ask() {
    if (neverResend && doubtful?.current) return leave();
    const { save, ...question } = leaving;
    const saves = save && !doubtful?.current;
    // The text says that a draft will be saved, which isn't possible now.
    if (save && !saves) question.content = undefined;
    else if (save && uploads.running)
      question.content = `${question.content}，还在上传的图片或视频除外`;
    if (!(await confirm(question))) return;
    if (saves) {
      await whileBusy(save(latestValues.current)).catch(failure => {
        if (hasFailed.current) return;
        hasFailed.current = true;
        throw failure;
      });
    }
    leave();
  }
  return <LeavingGuard ask={ask} />;
}
