import type { Line } from '../tour.journey';

export default [
  ['SharedReturnList'],
  ['TransfersDetail', { documentNum: 'YK20260001' }],
] satisfies Line[];
