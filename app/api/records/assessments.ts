import type { Id } from './common';

/** A target that a dealer missed, and what it pays for that. */
export interface AssessmentGap {
  id: Id;
  noticeType?: string;
  noticeTypeName?: string;
  startDate?: string;
  endDate?: string;
  /** The target and the result. */
  exceptCount?: Id;
  actualCount?: Id;
  /** The gap that is charged, and the part that the maker has waived. */
  actualAssessCount?: Id;
  assessDecreaseCount?: Id;
  standardPrice?: Id;
  actualAssessMoney?: Id;
}

export interface AssessmentShare {
  shopTypeName?: string;
  proportion?: Id;
  deductionAmount?: Id;
}

/** An appeal against a gap, and its result. */
export interface AssessmentPlea {
  noticeTypeName?: string;
  appealDecreaseCount?: Id;
  appealReason?: string;
  agreeDecreaseCount?: Id;
  appealDecreaseMoney?: Id;
  attaches?: { url?: string }[];
}

export type AssessmentStatus = 'ISSUED' | 'INAPPEAL' | 'APPEALED' | 'CONFIRMED' | 'APPEALCONFIRMED';

/** The charge for a month in which a dealer missed targets. */
export interface Assessment extends Omit<AssessmentGap, 'id'> {
  noticeStatus?: AssessmentStatus;
  noticeCode?: string;
  agentCustomerName?: string;
  month?: string;
  differenceCount?: Id;
  salesCenterName?: string;
  noticeTime?: string;
  details?: AssessmentShare[];
  noticeList?: AssessmentGap[];
  /** The last step of the appeal that was reached, from 0. */
  checkIndex?: Id;
  appealTimeStr?: string;
  appealResult?: string;
  appealReason?: string;
  reasonExplain?: string;
  appealDecreaseCount?: Id;
  agreeDecreaseCount?: Id;
  appealCheckContent?: string;
  finalCount?: Id;
  finalMoney?: Id;
  fillReason?: string;
  appealList?: AssessmentPlea[];
  affirmuCust?: string;
  affirmTimeStr?: string;
}

export type ListedAssessment = Assessment & { id: Id; assessMoney?: Id; salesCenterCode?: string };

export interface FormParameter {
  field?: string;
  dictList?: unknown[];
}
