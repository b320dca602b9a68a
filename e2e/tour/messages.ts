import type { Line } from '../tour.journey';

export default [
  ['ProblemCreation', { firstLevelLabel: '商城', secondLevelLabel: '下单' }],
] satisfies Line[];
