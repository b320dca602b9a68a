import type { AccountRecord } from '../core/store';

const codes = { gridManager: '20231110', sinkingStaff: '17594638392' };
const storeJobs = ['14181287847', '14181287851'];

type Who = Pick<AccountRecord, 'jobs' | 'specialShop'> | undefined;

const holds = (who: Who, job: string) => !!who?.jobs?.includes(job);

export const isGridManager = (who: Who) => holds(who, codes.gridManager);

/** Staff of the maker who look after the markets of small towns. */
export const isSinkingStaff = (who: Who) => holds(who, codes.sinkingStaff);

export const isStoreStaff = (who: Who) =>
  Number(who?.specialShop) === 1 && storeJobs.some(job => holds(who, job));

/** Has distributors, who buy from it. */
export const sellsToDealers = (who?: Pick<AccountRecord, 'marketModels'>) =>
  !!who?.marketModels?.includes('17453');

/** What the terminal system calls the user; nothing for those who don't work there. */
export function gridPosition(who: Who) {
  if (isGridManager(who)) return 'GRIDMANAGER';
  return isSinkingStaff(who) ? 'SINKINGCHANNEL' : undefined;
}
