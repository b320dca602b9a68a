import { MainApiClient as api, ask } from '../../api';
import type { EvaluationFigures, Indicator } from '../../api/records/figures';
import { session } from '../../core/store';

/** What the home tab hands to each card that shows an evaluation. */
export interface EvaluationProps {
  data?: EvaluationFigures;
  /** 1: a month, 2: a year. */
  selectType: number;
  /** "2024-03" or "2024" */
  selectDate: string;
}

export const indicatorOf = (
  data: EvaluationFigures | undefined,
  name: string,
): Partial<Indicator> =>
  data?.individualEvaluations?.find(({ functionName }) => functionName === name) ?? {};

/** How the maker judges the dealer in a month ("2024-03") or a year. That somebody looked is noted. */
export async function evaluationIn(period: string): Promise<EvaluationFigures> {
  const type = period.length > 4 ? 'month' : 'year';
  const fields = { kdvCode: session().kdvCode, queryTime: period, type };
  const judgement = { ok: [0] };
  try {
    return await ask(api.evaluation_findComprehensiveEvaluationNewnd_GET, fields, judgement);
  } finally {
    const unseen = { options: { quiet: true } };
    ask(api.evaluation_saveLognd_GET, { interfaceName: type }, unseen).catch(() => {});
  }
}
