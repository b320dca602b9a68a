import type { Line, World } from '../everyPage';

/** The newest receipt of the first dealer. */
const receipt = ({ receipts }: World) => ({
  type: { id: receipts.find(({ customerId }) => customerId === 501)?.id },
});

/** The newest statement of one kind for the first dealer. */
const statement =
  (kind: World['statements'][0]['kind']) =>
  ({ statements }: World) => ({
    id: statements.find(one => one.customerId === 501 && one.kind === kind)?.rowId,
  });

/** Settlements of the first dealer that wait for it, or don't any more. */
const settlements =
  (isRead: boolean) =>
  ({ settlements }: World) => {
    const own = settlements.filter(
      ({ customerId, state }) => customerId === 501 && state === (isRead ? 'confirmed' : 'pending'),
    );
    return { isRead, monthDate: own[0]?.month, id: own.map(({ number }) => number).join(',') };
  };

/** What a dealer agreed to last. */
const rebate = ({ settlements }: World) => {
  const found = settlements.find(one => one.customerId === 501 && one.confirmed);
  const { number: settlementNumber, confirmed: confirmationTime } = found ?? {};
  return { type: 2, item: { settlementNumber, confirmationTime, rewardAmount: 1 } };
};

/** An assessment of the first dealer in this state: of its stores alone, or of all that it does. */
const assessment =
  (status: World['assessments'][0]['status'], alone?: boolean) =>
  ({ assessments }: World) => ({
    id: assessments.find(
      one => one.customerId === 501 && one.status === status && (one.gaps.length === 1) === !!alone,
    )?.id,
  });

export default [
  ['AccountBalance'],
  ['AccountBalance', {}, 'agent'],
  ['FundFlow'],
  ['capitalClaimList'],
  ['claimDetail', receipt],
  ['ClaimProcessing', receipt],
  ['EStatementList', { type: 0 }],
  ['EStatementList', { type: 1 }],
  ['EStatementList', { type: 2 }],
  ['Capitalsubsidiary', statement('fund')],
  [
    'Invoicedetails',
    world => ({ type: 'fp', sheetNo: 'FU', sheetId: statement('fund')(world).id }),
  ],
  ['Signaturebill', statement('fund')],
  ['Signature', { type: 'zijin', uri: 'http://localhost/' }],
  ['Billdital', statement('policy')],
  ['Policyofelectronic', statement('policy')],
  ['Policycheck', statement('check')],
  ['Policy', statement('check')],
  ['PolicyRebateCenter'],
  ['PolicyRebateDetail', rebate],
  ['PolicyRebateTodo', settlements(false)],
  ['PolicyRebateTodo', settlements(true)],
  ['PolicyRebateWebview', { contractNo: 'HT202405KT' }],
  ['PolicyContract'],
  ['PolicyContractWebView', { uri: 'http://localhost/' }],
  ['AssessInfoList'],
  ['AssessInfoDetail', assessment('ISSUED', true)],
  ['AssessInfoDetail', assessment('INAPPEAL', true)],
  ['AssessInfoDetail', assessment('APPEALED', true)],
  ['AssessInfoDetail2x', assessment('ISSUED')],
  ['AssessInfoDetail2x', assessment('INAPPEAL')],
  ['AssessInfoDetail2x', assessment('APPEALCONFIRMED')],
] satisfies Line[];
