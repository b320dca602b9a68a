import { isWithin } from '../dates';
import { main, page, refuse } from '../kit';
import { onlineStates } from '../world/onlineOrders';

/** Orders at the dealers' online shops. */
export const onlineOrderFamily = main({
  'GET /zorq/soParam.nd': ({ world }) => ({
    data: {
      matkls: Object.fromEntries(world.materialGroups.map(({ id, name }) => [id, name])),
      orderStatus: onlineStates,
    },
  }),
  'POST /zorq/soQuery.nd': ({ world, fields }) => {
    const { orderStatus, matklId, orderCode, modelName, startTime, endTime } = fields;
    const found = world.onlineOrders.filter(
      order =>
        (!orderStatus || order.state === `${orderStatus}`) &&
        (!matklId || order.matklId === matklId) &&
        order.orderCode.includes(orderCode ?? '') &&
        JSON.stringify(order.products).includes(modelName ?? '') &&
        isWithin(order.orderCreateTime, startTime, endTime),
    );
    const { list, totalPage } = page(found, fields);
    const rows = list.map(({ state, delivery, ...order }) => ({
      ...order,
      orderStatus: onlineStates[state],
      ...{ sysSource: '自营商城', merchantName: '澜岳电商', outOrderCode: `GD${order.orderCode}` },
      ...{ goodReceiverMobile: '139****1117', goodReceiverName: '韩雪梅' },
    }));
    return { data: { list: rows, totalPages: totalPage } };
  },
  'GET /zorq/soDelivery.nd': ({ world, fields }) => ({
    data:
      world.onlineOrders.find(({ orderCode }) => orderCode === fields.orderCode)?.delivery ??
      refuse('订单不存在'),
  }),
});
