import type { Line } from '../tour.journey';

export default [
  ['SharedReturnList'],
  ['TransfersEntry'],
  ['TransfersDetail', ({ transfers }) => ({ documentNum: transfers[0]?.documentNum })],
] satisfies Line[];
