import { MainApiClient as api, ask } from '../../../api';
import type { EvaluationProduct } from '../../../api/records/evaluations';
import type { Remarked } from './records';

/** What the pages are opened with on which a dealer writes. */
export interface EvaluationParams {
  /** All of one order. */
  productList: EvaluationProduct[];
  /** Called once something was written, before the page is left. */
  callback?: (written: true) => void;
}

const thanks = '您的评价已提交成功';

/** Sends what others will read, and gives what its author is told. */
export async function publish(said: Remarked[], send: () => Promise<void>): Promise<string> {
  // The back end hides rude words by itself: this only finds out what to tell.
  const code = await ask(
    api.evaluate_detecting_sensitiveWordsnd_GET,
    { text: said.map(({ remark }) => remark).join(',') },
    { ok: [0, 1], options: { quiet: true } },
  ).catch(() => 0);
  await send();
  return Number(code) === 1 ? `${thanks}，评价中含有敏感词汇已为您隐藏` : thanks;
}
