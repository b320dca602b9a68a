import { MainApiClient as api, ask } from '../../../api';
import type { EvaluationProduct } from '../../../api/records/evaluations';
import type { Remark } from './records';

/** Route params of the pages on which dealers write evaluations. */
export interface EvaluationParams {
  /** Products of one order. */
  productList: EvaluationProduct[];
  /** Called after the evaluation was sent, before the page closes. */
  callback?: (written: true) => void;
}

const thanks = '您的评价已提交成功';

/** Sends an evaluation. Resolves with the message for its author. */
export async function publish(remarks: Remark[], send: () => Promise<void>): Promise<string> {
  // The back end hides offensive words by itself. This only decides which message is shown.
  const code = await ask(
    api.evaluate_detecting_sensitiveWordsnd_GET,
    { text: remarks.map(({ remark }) => remark).join(',') },
    { ok: [0, 1], options: { quiet: true } },
  ).catch(() => 0);
  await send();
  return Number(code) === 1 ? `${thanks}，评价中含有敏感词汇已为您隐藏` : thanks;
}
