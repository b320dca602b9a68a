import type { AccountRecord } from '../core/store';

const codes = { gridManager: '20231110', sinkingStaff: '17594638392' };
const storeJobs = ['14181287847', '14181287851'];

type Account = Pick<AccountRecord, 'jobs' | 'specialShop'> | undefined;

const hasJob = (account: Account, job: string) => !!account?.jobs?.includes(job);

export const isGridManager = (account: Account) => hasJob(account, codes.gridManager);

/** The maker's staff for the markets of small towns. */
export const isSinkingStaff = (account: Account) => hasJob(account, codes.sinkingStaff);

export const isStoreStaff = (account: Account) =>
  Number(account?.specialShop) === 1 && storeJobs.some(job => hasJob(account, job));

/** Whether the dealer has distributors who buy from it. */
export const sellsToDealers = (account?: Pick<AccountRecord, 'marketModels'>) =>
  !!account?.marketModels?.includes('17453');

/** The user's role in the terminal system, if the user works there. */
export function gridPosition(account: Account) {
  if (isGridManager(account)) return 'GRIDMANAGER';
  return isSinkingStaff(account) ? 'SINKINGCHANNEL' : undefined;
}
