import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { GoodsReturn, GoodsReturnLine } from '../../api/records/returns';
import { mustExist, type OrderedGoods, type ReturnRecord, volume } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

const goodsOf = (line: GoodsReturnLine, counts: OrderedGoods['counts']): OrderedGoods => ({
  picture: HostConfig.productPicture(line.productCode),
  name: line.model,
  specs: [line.brand, line.colour, volume(line.volume)],
  volume: line.volume,
  price: line.bprice ?? 0,
  quantity: line.borderedQty ?? 0,
  counts,
  showsZeros: true,
});

type ReturnDetailOperation =
  'agentReturnOrderProcessDetail' | 'distributorReturnOrderProcessDetail';

/** Loads a return. `moreFields` returns the fields that only the seller or the buyer has. */
export async function loadReturn(
  operation: ReturnDetailOperation,
  returnOrderId: Id | undefined,
  countsOf: (line: GoodsReturnLine) => OrderedGoods['counts'],
  moreFields: (goodsReturn: GoodsReturn) => Pick<ReturnRecord, 'order'> & Partial<ReturnRecord>,
): Promise<ReturnRecord> {
  const { data } = await dms(operation, { returnOrderId });
  const goodsReturn = mustExist(data);
  return {
    code: goodsReturn.documentNum,
    status: goodsReturn.statusName,
    type: goodsReturn.documentTypeName,
    goods: (goodsReturn.itemList ?? []).map(line => goodsOf(line, countsOf(line))),
    creator: [goodsReturn.userAccount, goodsReturn.userName],
    created: goodsReturn.documentDate,
    organisation: goodsReturn.orgName,
    reason: goodsReturn.message,
    ...moreFields(goodsReturn),
  };
}
