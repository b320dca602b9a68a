import { confirm } from '../../core/popups/dialogs';

/**
 * Loads what shows whether a claimed order was placed or ended, because its claim must be updated. After a lost answer
 * the network is often still away, so the user can try again. Undefined if they don't.
 */
export const loadAfterLostAnswer = <T>(load: () => Promise<T>): Promise<T | undefined> =>
  load().catch(async () => {
    const question = '操作结果未知，请联网后点击“重试”，以更新认购数量';
    const repeats = await confirm(question, { ok: '重试', cancel: '暂不处理' });
    return repeats ? loadAfterLostAnswer(load) : undefined;
  });
