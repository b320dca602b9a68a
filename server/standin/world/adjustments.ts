import { time } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import { goods, productOf } from './products';
import { freeOf, grades, move, type Pieces, priceDifferences, taken, warehousesOf } from './stock';

/** The documents that change the stock apart from purchases, sales and transfers. */
export const adjustmentTypes = { invStatus: '库存状态调整', gift: '赠品出库' } as const;

interface Item extends Pieces {
  /** The new grade of the pieces, and its price difference. */
  becomes?: string;
  difference?: string;
}

interface Adjustment {
  documentNum: string;
  customerId: number;
  created: string;
  type: keyof typeof adjustmentTypes;
  /** "04": brought to an end user, who has signed for it. */
  deliveryMode: string;
  items: Item[];
}

declare module './' {
  interface World {
    adjustments: Adjustment[];
  }
}

function record(world: World, adjustment: Omit<Adjustment, 'created'>) {
  world.adjustments.unshift({ ...adjustment, created: time(world) });
  return adjustment.documentNum;
}

/** Gives pieces another grade; they stay in the same warehouse. */
export function regrade(world: World, customerId: number, items: Item[]) {
  if (!items.length) refuse('请选择商品');
  for (const { quantity, becomes, invStatusId } of items) {
    if (!(quantity > 0)) refuse('调拨数量不正确');
    if (!becomes || becomes === invStatusId) refuse('请选择其他库存状态');
  }
  const documentNum = `TZ${world.nextId()}`;
  const after = items.map(({ becomes, ...pieces }) => ({ ...pieces, invStatusId: becomes }));
  move(world, customerId, [...items.map(taken), ...after], {
    transactionType: '状态调整',
    stvNum: documentNum,
  });
  return record(world, { documentNum, customerId, type: 'invStatus', deliveryMode: '01', items });
}

/** One document with the field names of its list. */
export function adjustmentOf(world: World, adjustment: Adjustment) {
  const { documentNum, customerId, created, type, deliveryMode, items } = adjustment;
  const warehouse = items[0]?.wmrWarehouse;
  return {
    documentNum,
    deliveryMode,
    documentDate: created.slice(0, 10),
    warehouse,
    transactionType: type,
    transactionTypeName: adjustmentTypes[type],
    status: '20',
    statusName: '已完成',
    wmrInWarehouseName: warehousesOf(world, customerId).find(({ code }) => code === warehouse)
      ?.name,
    staItems: items.map(item => ({
      ...goods(productOf(world, item.productId)),
      invStatusName: grades[item.invStatusId ?? '10'],
      invStatusTypeName: priceDifferences[0],
      alertInvStatusName: grades[item.becomes ?? ''],
      alertInvStatusTypeName: priceDifferences[item.difference ?? ''],
      bDemandQty: item.quantity,
    })),
  };
}

/** The first dealer has given away a gift, and put a sample into its store. */
remember('adjustments', world => {
  world.adjustments = [];
  const [dealer] = world.customers;
  const shelf = world.stock.find(
    line => line.customerId === dealer?.id && line.invStatusId === '10' && freeOf(world, line) > 2,
  );
  if (!dealer || !shelf) return [];
  const { productId, wmrWarehouse } = shelf;
  const piece = { productId, wmrWarehouse, invStatusId: '10', quantity: 1 };
  world.ahead = -3;
  const documentNum = `ZP${world.nextId()}`;
  move(world, dealer.id, [taken(piece)], { transactionType: '赠品出库', stvNum: documentNum });
  record(world, {
    documentNum,
    customerId: dealer.id,
    type: 'gift',
    deliveryMode: '04',
    items: [piece],
  });
  regrade(world, dealer.id, [{ ...piece, becomes: '20' }]);
  world.ahead = 0;
  return world.adjustments;
});
