import type { Line, World } from '../tour.journey';

/** The newest receipt of the first dealer. */
const receipt = ({ receipts }: World) => ({
  type: { id: receipts.find(({ customerId }) => customerId === 501)?.id },
});

export default [
  ['AccountBalance'],
  ['AccountBalance', {}, 'agent'],
  ['FundFlow'],
  ['capitalClaimList'],
  ['claimDetail', receipt],
  ['ClaimProcessing', receipt],
] satisfies Line[];
