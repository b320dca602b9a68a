import { isWithin } from '../dates';
import { type Context, main, page, refuse } from '../kit';
import { onlineReturnOf } from '../world/onlineReturns';
import { orderOf, returnOf, returnsOf } from '../world/returns';

/** All returns to the maker, also those that didn't pass through the dealer, the newest first. */
const returns = ({ world, account }: Context): ReturnType<typeof onlineReturnOf>[] =>
  [
    ...world.onlineReturns.map(onlineReturnOf),
    ...returnsOf(world, account.customerId)
      .filter(back => !orderOf(world, back).sellerId)
      .map(back => {
        const { itemList, ...head } = returnOf(world, back, 'buyer');
        return {
          id: back.id,
          returnCode: back.documentNum,
          statusName: head.statusName,
          source: 'B2B',
          orderCode: orderOf(world, back).code,
          orderTypeName: '采购订单',
          orgName: head.orgName ?? '',
          createdDateStr: back.documentDate,
          createUserId: head.userAccount ?? '',
          createUserName: head.userName ?? '',
          reasons: back.message,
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
  'GET /returnOrder/list.nd': ask => {
    const { orderCode = '', returnCode = '', model = '', createdDate = '' } = ask.fields;
    const [from, to] = `${createdDate}`.split('_');
    const found = returns(ask).filter(
      row =>
        row.orderCode.includes(orderCode) &&
        row.returnCode.includes(returnCode) &&
        row.returnOrderItemList.some(({ productModel }) => productModel.includes(model)) &&
        isWithin(row.createdDateStr, from, to),
    );
    const { list, totalPage } = page(found, ask.fields);
    return { list, totalPages: totalPage };
  },
  'GET /returnOrder/detail.nd': ask => ({
    data:
      returns(ask).find(
        ({ id, source }) => `${id}` === `${ask.fields.id}` && source === ask.fields.source,
      ) ?? refuse('退货单不存在'),
  }),
});
