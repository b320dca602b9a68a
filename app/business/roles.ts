import type { AccountRecord } from '../core/store';

const codes = { gridManager: '20231110', sinkingStaff: '17594638392' };
const storeJobs = ['14181287847', '14181287851'];

type Account = Pick<AccountRecord, 'jobs' | 'specialShop'> | undefined;

const hasJob = (who: Account, job: string) => !!who?.jobs?.includes(job);

export const isGridManager = (who: Account) => hasJob(who, codes.gridManager);

/** The maker's staff for the markets of small towns. */
export const isSinkingStaff = (who: Account) => hasJob(who, codes.sinkingStaff);

export const isStoreStaff = (who: Account) =>
  Number(who?.specialShop) === 1 && storeJobs.some(job => hasJob(who, job));

/** Whether the dealer has distributors who buy from it. */
export const sellsToDealers = (who?: Pick<AccountRecord, 'marketModels'>) =>
  !!who?.marketModels?.includes('17453');

/** The user's role in the terminal system, if the user works there. */
export function gridPosition(who: Account) {
  if (isGridManager(who)) return 'GRIDMANAGER';
  return isSinkingStaff(who) ? 'SINKINGCHANNEL' : undefined;
}
