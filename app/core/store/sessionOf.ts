import type { LoginResult } from '../backEnd';
import type { UserModelState } from './records';

/** What every sign-in, silent or by hand, writes into the session. Back ends send null for an empty list. */
export const sessionOf = (answer: LoginResult): Partial<UserModelState> => ({
  sessionid: answer.sessionid,
  ssoLoginToken: answer.ssoLoginToken,
  basePartInfo: answer.basePartInfo ?? [],
  zyPartInfo: answer.zyPartInfo,
  fxPartInfo: answer.fxPartInfo,
  account: answer.account,
  customer: answer.customer,
  organizationList: answer.organizationList ?? [],
  isAgentOperator: answer.isAgentOperator,
  showExclusiveCore: answer.showExclusiveCore,
  showOperatorCore: answer.showOperatorCore,
  xsOpenId: answer.xsOpenId,
  masterSecret: answer.masterSecret,
  kdvCode: answer.customer?.kdvCode ?? '',
  parentKdvCode: answer.customer?.parentKdvCode ?? '',
});
