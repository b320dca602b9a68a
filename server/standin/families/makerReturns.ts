import { isWithin } from '../dates';
import { type Context, main, page, refuse } from '../kit';
import { onlineReturnOf } from '../world/onlineReturns';
import { orderOf, returnOf, returnsOf } from '../world/returns';

/** All returns to the maker, the newest first, including those of online customers. */
const returns = ({ world, account }: Context): ReturnType<typeof onlineReturnOf>[] =>
  [
    ...world.onlineReturns.map(onlineReturnOf),
    ...returnsOf(world, account.customerId)
      .filter(goodsReturn => !orderOf(world, goodsReturn).sellerId)
      .map(goodsReturn => {
        const { itemList, ...head } = returnOf(world, goodsReturn, 'buyer');
        return {
          id: goodsReturn.id,
          returnCode: goodsReturn.documentNum,
          statusName: head.statusName,
          source: 'B2B',
          orderCode: orderOf(world, goodsReturn).code,
          orderTypeName: '采购订单',
          orgName: head.orgName ?? '',
          createdDateStr: goodsReturn.documentDate,
          createUserId: head.userAccount ?? '',
          createUserName: head.userName ?? '',
          reasons: goodsReturn.message,
          returnOrderItemList: itemList.map(line => ({
            productId: Number(line.productCode),
            productModel: line.model,
            orderQty: line.purchaseQty ?? 0,
            returnQty: line.borderedQty,
            price: line.bprice,
            brand: line.brand,
            productVolume: line.volume,
          })),
        };
      }),
  ].sort((a, b) => b.createdDateStr.localeCompare(a.createdDateStr));

export const makerReturnFamily = main({
  'GET /returnOrder/list.nd': context => {
    const { orderCode = '', returnCode = '', model = '', createdDate = '' } = context.fields;
    const [from, to] = `${createdDate}`.split('_');
    const rows = returns(context).filter(
      row =>
        row.orderCode.includes(orderCode) &&
        row.returnCode.includes(returnCode) &&
        row.returnOrderItemList.some(({ productModel }) => productModel.includes(model)) &&
        isWithin(row.createdDateStr, from, to),
    );
    const { list, totalPage } = page(rows, context.fields);
    return { list, totalPages: totalPage };
  },
  'GET /returnOrder/detail.nd': context => ({
    data:
      returns(context).find(
        ({ id, source }) => `${id}` === `${context.fields.id}` && source === context.fields.source,
      ) ?? refuse('退货单不存在'),
  }),
});
