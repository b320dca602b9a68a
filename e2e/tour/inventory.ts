import type { Line } from '../tour.journey';

export default [
  ['PurchaseShop'],
  ['SharedReturnList'],
  ['TransfersEntry'],
  ['InventoryStatusAdjust'],
  ['TransfersList'],
  ['TransfersDetail', ({ transfers }) => ({ documentNum: transfers[0]?.documentNum })],
  ['InventoryAdjustList'],
] satisfies Line[];
