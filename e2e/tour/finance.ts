/*
 * Lists the finance pages for the tour: balances, claims, statements, settlements, contracts and
 * assessments. Small builders take a kind or status and return a function that looks up a record
 * of customer 501 in the world. They take the first match, so "newest" and "last" hold only while
 * the lists run from new to old.
 */
import type { Line, World } from '../visitEveryPage';

/** The demo dealer's newest receipt. */
const receipt = ({ receipts }: World) => ({
  type: { id: receipts.find(({ customerId }) => customerId === 501)?.id },
});

/** The demo dealer's newest statement of this kind. */
const statement =
  (kind: World['statements'][0]['kind']) =>
  ({ statements }: World) => ({
    id: statements.find(item => item.customerId === 501 && item.kind === kind)?.rowId,
  });

/** The demo dealer's confirmed or pending settlements. */
const settlements =
  (isRead: boolean) =>
  ({ settlements }: World) => {
    // isRead chooses the state: true keeps the confirmed settlements, false the pending ones.
    const ownSettlements = settlements.filter(
      ({ customerId, state }) => customerId === 501 && state === (isRead ? 'confirmed' : 'pending'),
    );
    // The page gets the numbers joined into one id, so settlements A and B become "A,B". The month
    // comes from the first of them. With no match, the month is undefined and the id an empty
    // string.
    return {
      isRead,
      monthDate: ownSettlements[0]?.month,
      id: ownSettlements.map(({ number }) => number).join(','),
    };
  };

/** The settlement that the demo dealer confirmed last. */
const confirmedSettlement = ({ settlements }: World) => {
  // The empty object below keeps destructuring from throwing when no settlement is confirmed;
  // number and time are then undefined.
  const settlement = settlements.find(item => item.customerId === 501 && item.confirmed);
  const { number: settlementNumber, confirmed: confirmationTime } = settlement ?? {};
  return { type: 2, item: { settlementNumber, confirmationTime, rewardAmount: 1 } };
};

/** An assessment of the demo dealer with this status. `storesOnly`: it covers only the stores. */
const assessment =
  (status: World['assessments'][0]['status'], storesOnly?: boolean) =>
  ({ assessments }: World) => ({
    id: assessments.find(
      item =>
        item.customerId === 501 &&
        item.status === status &&
        (item.gaps.length === 1) === !!storesOnly,
    )?.id,
  });

/**
 * AssessInfoDetail gets assessments with exactly one gap, AssessInfoDetail2x those with any other
 * number of gaps. Leaving out storesOnly therefore doesn't mean "either kind": it becomes false
 * and rules out assessments with a single gap.
 */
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
  ['PolicyRebateDetail', confirmedSettlement],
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
