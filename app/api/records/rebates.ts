import type { Id } from './common';

/** The rebate of a policy: an estimate during its month, and a settlement afterwards. */
export interface Rebate {
  /** Only for settlements that the dealer must confirm. */
  id?: string;
  activityName?: string;
  businessType?: string;
  startTime?: string;
  endTime?: string;
  settlementNumber?: string;
  /** Missing for rebates that were set off against purchases. */
  confirmationTime?: string;
  estimatedAmount?: Id;
  rewardAmount?: Id;
  contractNumber?: string;
  /** Set if the policy has a document. */
  contractTlpId?: Id;
}

/** Settlements have other field names than running policies for the same values. */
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

/** The totals of a month's rebates; each stage has some of these. */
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
