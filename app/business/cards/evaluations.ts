import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import { session } from '../../core/store';

/** What one of the maker's families has to do with an indicator. */
export interface GroupPerformance {
  materialGroupName: string;
  /** Ten thousand yuan, or a share in percent. */
  salesAmount?: number;
  completionRate?: number;
  salesAmountYOY?: number;
  basicOperationPoint?: number;
}

/** How a dealer does in one respect, in a month or a year. */
export interface Indicator {
  functionName: string;
  accomplish?: number;
  target?: number;
  /** Against the same time of last year, in percent. */
  yoy?: number;
  rate?: number;
  rankingShow?: Id;
  /** How many dealers are ranked. */
  custNum?: number;
  basicOperationPoint?: number;
  score?: number;
  materialGroupPerformanceListNew?: GroupPerformance[];
}

export interface Evaluation {
  individualEvaluations?: Indicator[];
}

/** What the home tab hands to each card that shows an evaluation. */
export interface EvaluationProps {
  data?: Evaluation;
  /** 1: a month, 2: a year. */
  selectType: number;
  /** "2024-03" or "2024" */
  selectDate: string;
}

export const indicatorOf = (data: Evaluation | undefined, name: string): Partial<Indicator> =>
  data?.individualEvaluations?.find(({ functionName }) => functionName === name) ?? {};

/** How the maker judges the dealer in a month ("2024-03") or a year. That somebody looked is noted. */
export async function evaluationIn(period: string): Promise<Evaluation> {
  const type = period.length > 4 ? 'month' : 'year';
  const fields = { kdvCode: session().kdvCode, queryTime: period, type };
  const judgement = { ok: [0], pick: 'data' };
  try {
    return await ask(api.evaluation_findComprehensiveEvaluationNewnd_GET, fields, judgement);
  } finally {
    const unseen = { options: { quiet: true } };
    ask(api.evaluation_saveLognd_GET, { interfaceName: type }, unseen).catch(() => {});
  }
}
