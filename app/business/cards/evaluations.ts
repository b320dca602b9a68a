import { MainApiClient as api, ask } from '../../api';
import type { EvaluationFigures, Indicator } from '../../api/records/figures';
import { session } from '../../core/store';

/** Props of the cards of the home tab that show an evaluation. */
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

/**
 * The maker's evaluation of the dealer in a month ("2024-03") or a year. Also logs that it was
 * viewed.
 */
export async function evaluationIn(period: string): Promise<EvaluationFigures> {
  const type = period.length > 4 ? 'month' : 'year';
  const fields = { kdvCode: session().kdvCode, queryTime: period, type };
  const options = { ok: [0] };
  try {
    return await ask(api.evaluation_findComprehensiveEvaluationNewnd_GET, fields, options);
  } finally {
    const inBackground = { options: { quiet: true } };
    ask(api.evaluation_saveLognd_GET, { interfaceName: type }, inBackground).catch(() => {});
  }
}
