import { hoursAfter } from '../dates';
import { addToWorld, type World } from './';
import { type OnlineOrder, onlineStates } from './onlineOrders';
import { purchasesOf } from './orders';
import { returnGoods } from './returns';
import { freeOf } from './stock';

/** A return of an online shop's customer, sent directly to the maker. */
interface OnlineReturn {
  id: number;
  order: OnlineOrder;
  created: string;
  statusName: string;
}

declare module './' {
  interface World {
    onlineReturns: OnlineReturn[];
  }
}

/** Returns one piece of a dealer to the maker, two days ago. */
function sendToMaker(world: World, dealer: number) {
  for (const order of purchasesOf(world, dealer)) {
    const [line] = order.lines;
    const shelf = world.stock.find(
      stockLine =>
        stockLine.customerId === dealer &&
        stockLine.productId === line?.productId &&
        freeOf(world, stockLine) > 0,
    );
    if (order.sellerId || !line?.received || !shelf) continue;
    const { wmrWarehouse } = shelf;
    world.ahead = -50;
    returnGoods(world, order, [{ lineId: line.id, quantity: 1, wmrWarehouse }], '型号滞销');
    world.ahead = 0;
    world.returns.sort((a, b) => b.documentDate.localeCompare(a.documentDate));
    return;
  }
}

/** Two online customers and the first dealer have returned something. */
addToWorld('onlineReturns', world => {
  sendToMaker(world, 501);
  return world.onlineOrders
    .filter(({ state }) => onlineStates[state] === '已签收')
    .slice(0, 2)
    .map((order, index) => ({
      id: world.nextId(),
      order,
      created: hoursAfter(order.orderCreateTime, 24),
      statusName: index ? '已完成' : '待审核',
    }));
});

/** A return with the field names of the maker's back end, which are the same for all kinds. */
export const onlineReturnOf = ({ id, order, created, statusName }: OnlineReturn) => ({
  id,
  returnCode: `DSTH${id}`,
  statusName,
  source: 'ZORQ',
  orderCode: order.orderCode,
  orderTypeName: '电商订单',
  orgName: '澜岳电商',
  createdDateStr: created,
  createUserId: null as string | null,
  createUserName: '韩雪梅',
  reasons: '七天无理由',
  returnOrderItemList: order.products.map(line => ({
    productId: line.productId as number | null,
    productModel: line.productModel,
    orderQty: line.productItemNum,
    returnQty: 1,
    price: line.productPriceSale,
    brand: '澜岳',
    productVolume: line.productInfo.loadVolume,
  })),
});
