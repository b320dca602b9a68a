import type { LoginResult } from '../backEnd';
import type { AccountRecord, UserModelState } from './records';

/**
 * The account with texts as its names and phone number. Back ends send them as numbers if they contain only
 * digits.
 */
export function accountOf(answer: AccountRecord): AccountRecord {
  const { account, mobile, userName } = answer ?? {};
  const texts = Object.entries({ account, mobile, userName })
    .filter(([, value]) => typeof value === 'number')
    .map(([name, value]) => [name, `${value}`]);
  return answer && { ...answer, ...Object.fromEntries(texts) };
}

/** The session data from the answer to a sign-in. Back ends send null for an empty list. */
export const sessionOf = (answer: LoginResult): Partial<UserModelState> => ({
  sessionid: answer.sessionid,
  ssoLoginToken: answer.ssoLoginToken,
  basePartInfo: answer.basePartInfo ?? [],
  zyPartInfo: answer.zyPartInfo,
  fxPartInfo: answer.fxPartInfo,
  account: accountOf(answer.account),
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
