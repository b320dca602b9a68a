import type { UnreadLeads } from './records/potentialUsers';
import type { DealerStock } from './records/products';
import type { Rebate, RebateSums, Settlement } from './records/rebates';

/** An answer with rows of this kind, wherever its back end puts them: `pages` finds them. */
export interface Listing<Row> {
  /** Never read: it tells the compiler what a row is. */
  readonly row?: Row;
}

/** What each operation of the dealers' gateway answers, as far as the app reads it. */
export interface GatewayAnswers {
  hasProductInventory: { code?: string; msg?: string; data?: DealerStock[] };
}

/** What each service of the terminal and sales platform answers. */
export interface TerminalAnswers {
  confirmSettlementFeedbackKestrovaInterface: unknown;
  fetchDetailsForCompletedConfirmation: { data?: Settlement[] };
  generatePolicyStatementSummary: { data?: RebateSums };
  getContractInfoByContractNo: { data: string };
  getOngoingPolicy: { data?: RebateSums & { ongoingPolicyVOList?: Rebate[] } };
  queryNotReadMessageNumber: UnreadLeads;
  retrievePendingConfirmationSubmissions: {
    data?: RebateSums & { pendingOrAppealDataVOList?: Settlement[] };
  };
}

/** What each service of the maker's online mall answers. */
// biome-ignore lint/suspicious/noEmptyInterface: TYPISTS fill it
export interface MallAnswers {}

export type AnswerOf<Answers, Operation> = Operation extends keyof Answers
  ? Answers[Operation]
  : unknown;
