import type { Line } from '../tour.journey';

export default [
  ['SharedReturnList'],
  ['TransfersEntry'],
  ['InventoryStatusAdjust'],
  ['TransfersDetail', ({ transfers }) => ({ documentNum: transfers[0]?.documentNum })],
] satisfies Line[];
