import type { Line, World } from '../tour.journey';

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
] satisfies Line[];
