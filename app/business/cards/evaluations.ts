import type { Id } from '../../api/records/common';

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
