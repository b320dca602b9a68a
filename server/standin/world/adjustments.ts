/*
 * Keeps the documents for stock changes such as gifts and changes of grade. A change is checked,
 * booked with moveStock and then recorded under the same document number, and adjustmentOf turns
 * the record into a row for the app. The seeds at the end take the same path, so they need dealers
 * and stock in the world first.
 */
import { timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import { gatewayProduct, productOf } from './products';
import {
  freeOf,
  grades,
  moveStock,
  outgoing,
  type Pieces,
  priceDifferences,
  warehousesOf,
} from './stock';

/** Documents other than purchases, sales and transfers that change the stock. */
export const adjustmentTypes = { invStatus: '库存状态调整', gift: '赠品出库' } as const;

interface Item extends Pieces {
  /** The new grade of the pieces, and its price difference. */
  newGrade?: string;
  difference?: string;
}

interface Adjustment {
  documentNum: string;
  customerId: number;
  created: string;
  type: keyof typeof adjustmentTypes;
  /** "04": delivered to an end user, who has signed for it. */
  deliveryMode: string;
  items: Item[];
}

declare module './' {
  // Merged into the World interface, so the list is typed wherever a world is used.
  interface World {
    adjustments: Adjustment[];
  }
}

function addAdjustment(world: World, adjustment: Omit<Adjustment, 'created'>) {
  // New documents go to the front, which keeps the latest first.
  world.adjustments.unshift({ ...adjustment, created: timeIn(world) });
  return adjustment.documentNum;
}

/** Changes the grade of pieces, which stay in their warehouse. */
export function changeGrade(world: World, customerId: number, items: Item[]) {
  if (!items.length) refuse('请选择商品');
  for (const { quantity, newGrade, invStatusId } of items) {
    // Written as a negation so that a missing quantity or NaN is refused as well as zero and
    // negative ones.
    if (!(quantity > 0)) refuse('调拨数量不正确');
    if (!newGrade || newGrade === invStatusId) refuse('请选择其他库存状态');
  }
  const documentNum = `TZ${world.nextId()}`;
  // The same pieces under their new grade: one of grade "10" with newGrade "20" becomes an entry
  // with invStatusId "20".
  const after = items.map(({ newGrade, ...pieces }) => ({ ...pieces, invStatusId: newGrade }));
  // Both sides go into one call, so the pieces leave the old grade and enter the new one under one
  // number. It runs before the document is added, so an error here leaves no document behind.
  moveStock(world, customerId, [...items.map(outgoing), ...after], {
    transactionType: '状态调整',
    stvNum: documentNum,
  });
  return addAdjustment(world, {
    documentNum,
    customerId,
    type: 'invStatus',
    deliveryMode: '01',
    items,
  });
}

/** An adjustment with the field names of the app's list. */
export function adjustmentOf(world: World, adjustment: Adjustment) {
  const { documentNum, customerId, created, type, deliveryMode, items } = adjustment;
  // The first item stands for the whole document; without items the warehouse is undefined.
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
      ...gatewayProduct(productOf(world, item.productId)),
      invStatusName: grades[item.invStatusId ?? '10'],
      invStatusTypeName: priceDifferences[0],
      alertInvStatusName: grades[item.newGrade ?? ''],
      alertInvStatusTypeName: priceDifferences[item.difference ?? ''],
      bDemandQty: item.quantity,
    })),
  };
}

/** The first dealer has given away a gift, and used a machine as a sample. */
addToWorld('adjustments', world => {
  // The list must exist before addAdjustment puts documents into it.
  world.adjustments = [];
  const [dealer] = world.customers;
  // More than two free pieces are required because two are used below, one as the gift and one as
  // the sample.
  const shelf = world.stock.find(
    line => line.customerId === dealer?.id && line.invStatusId === '10' && freeOf(world, line) > 2,
  );
  if (!dealer || !shelf) return [];
  const { productId, wmrWarehouse } = shelf;
  const piece = { productId, wmrWarehouse, invStatusId: '10', quantity: 1 };
  world.ahead = -3;
  const documentNum = `ZP${world.nextId()}`;
  moveStock(world, dealer.id, [outgoing(piece)], {
    transactionType: '赠品出库',
    stvNum: documentNum,
  });
  addAdjustment(world, {
    documentNum,
    customerId: dealer.id,
    type: 'gift',
    deliveryMode: '04',
    items: [piece],
  });
  changeGrade(world, dealer.id, [{ ...piece, newGrade: '20' }]);
  // Ends the shift set for these two documents, so that it does not carry over to later entries.
  world.ahead = 0;
  return world.adjustments;
});
