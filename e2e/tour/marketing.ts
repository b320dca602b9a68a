import type { Line } from '../tour.journey';

export default [
  ['MarketingActivityList'],
  ['MarketingDetail', { id: 6205 }],
  ['MarketingDistributor', { id: 6205 }],
] satisfies Line[];
