import type { Id } from './common';

/** What a policy pays back: expected while it runs, settled once its month is over. */
export interface Rebate {
  /** Of a settlement that waits for the dealer. */
  id?: string;
  activityName?: string;
  businessType?: string;
  startTime?: string;
  endTime?: string;
  settlementNumber?: string;
  /** Nothing for what was set off against purchases. */
  confirmationTime?: string;
  estimatedAmount?: Id;
  rewardAmount?: Id;
  contractNumber?: string;
  /** Told when there is a document to the policy. */
  contractTlpId?: Id;
}

/** Settlements have other names for what running policies tell. */
export interface Settlement extends Rebate {
  policyType?: string;
  promotionPlan?: string;
}

export interface PolicyReward {
  orderNumber?: string;
  qvzIsExist?: Id;
  qvzOrderId?: Id;
  qvzOrderType?: string;
  productId?: number;
  materialDescription?: string;
  amout?: Id;
  amountToPay?: Id;
  estimatedRewardAmount?: Id;
}

export interface ListedContract {
  contractName?: string;
  contractNo?: string;
  createdDateStr?: string;
  url?: string;
}

/** What a month's rebates come to: each stage tells some of these. */
export interface RebateSums {
  lastUpdateTime?: string;
  modelCount?: Id;
  totalEstimatedAmount?: Id;
  pendingConfirmationCount?: Id;
  pendingConfirmationTotalAmount?: Id;
  underAppealCount?: Id;
  underAppealTotalAmount?: Id;
  confirmAmountSum?: Id;
  claimAmountSum?: Id;
  availableBalanceSum?: Id;
  lastMonthBalanceSum?: Id;
}
