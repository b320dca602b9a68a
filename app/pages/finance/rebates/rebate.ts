import type { Id } from '../../../api/records/common';
import { palette, spanOf } from '../../../ComponentLibrary';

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

/** A running policy, a settlement that waits for the dealer, and one that doesn't any more. */
export type Stage = 0 | 1 | 2;

/** Settlements have other names for what running policies tell. */
interface Settled extends Rebate {
  policyType?: string;
  promotionPlan?: string;
}

export const waiting = (row: Settled): Rebate => ({
  ...row,
  id: row.settlementNumber,
  businessType: row.policyType,
  estimatedAmount: row.rewardAmount,
});

export const settled = (row: Settled): Rebate => ({
  ...row,
  businessType: row.policyType,
  activityName: row.promotionPlan,
});

export const isCashed = ({ confirmationTime }: Rebate, stage: Stage) =>
  stage === 2 && !confirmationTime;

/** "2024-05-01 ~ 2024-05-31", or when the dealer agreed. */
export const whenOf = (rebate: Rebate, stage: Stage): [label: string, value: string] =>
  stage === 2
    ? ['确认时间：', rebate.confirmationTime ?? '']
    : ['活动期间：', spanOf(rebate.startTime, rebate.endTime)];

export const amountOf = (rebate: Rebate, stage: Stage) => ({
  label: stage === 0 ? '预计返利' : isCashed(rebate, stage) ? '兑现' : '返利',
  value: stage === 2 ? rebate.rewardAmount : rebate.estimatedAmount,
  colour: isCashed(rebate, stage) ? palette.ink : palette.alert,
});
