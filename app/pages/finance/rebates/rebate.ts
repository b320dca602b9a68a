import type { Rebate, Settlement } from '../../../api/records/rebates';
import { palette, spanOf } from '../../../ComponentLibrary';

/** 0: running policy, 1: settlement that waits for the dealer, 2: finished settlement. */
export type Stage = 0 | 1 | 2;

export const waitingRebate = (row: Settlement): Rebate => ({
  ...row,
  id: row.settlementNumber,
  businessType: row.policyType,
  estimatedAmount: row.rewardAmount,
});

export const settledRebate = (row: Settlement): Rebate => ({
  ...row,
  businessType: row.policyType,
  activityName: row.promotionPlan,
});

export const isCashed = ({ confirmationTime }: Rebate, stage: Stage) =>
  stage === 2 && !confirmationTime;

/** The period of the policy, or the time at which the dealer agreed. */
export const dateFact = (rebate: Rebate, stage: Stage): [label: string, value: string] =>
  stage === 2
    ? ['确认时间：', rebate.confirmationTime ?? '']
    : ['活动期间：', spanOf(rebate.startTime, rebate.endTime)];

export const stageAmounts = (rebate: Rebate, stage: Stage) => ({
  label: stage === 0 ? '预计返利' : isCashed(rebate, stage) ? '兑现' : '返利',
  value: stage === 2 ? rebate.rewardAmount : rebate.estimatedAmount,
  colour: isCashed(rebate, stage) ? palette.ink : palette.alert,
});
