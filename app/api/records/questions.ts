import type { Id } from './common';

export interface CommonQuestion {
  id: Id;
  title: string;
  startTime: string;
}

export interface AnsweredQuestion {
  title?: string;
  startTime: string;
  question: string;
  answer?: string;
}

/** A dealer's question or complaint to the maker. */
export interface DealerQuestion {
  id: Id;
  questionTypeName: string;
  status: string;
  title: string;
  publishDate: string;
}

/** A dealer's question with the maker's answer. */
export interface DealerQuestionDetail {
  title: string;
  status: string;
  pubDate: string;
  question: string;
  /** Names of the pictures, joined by commas. */
  fileName?: string;
  answer?: string;
  /** The dealer's rating of the answer. */
  feel?: string;
  scope?: number | string;
}

/** A message between the dealer and the maker's service. */
export interface ProblemEntry {
  creator: string;
  createdDateStr: string;
  opeContent: string;
  /** Pictures by their addresses, joined by commas. */
  attachs?: string;
}

export interface ProblemTicket {
  id: Id;
  code: string;
  createdDateStr: string;
  custProblemCategorName: string;
  content: string;
  attachs?: string;
  currentDealName?: string;
  qvzStatus: string;
  qvzStatusName: string;
  /** The number of unread replies. */
  replyText?: number | string;
  /** Whether the dealer may appeal, and may say if the problem is solved. */
  ssButtonFlag?: number | string;
  closeBtnFlag?: number | string;
  evaluateStar?: number | string;
  evaluateStarStr?: string;
  evaluateContent?: string;
  custProblemDetail?: ProblemEntry[];
}
