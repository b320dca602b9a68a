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

type Side = 'agentReturnOrderProcessDetail' | 'distributorReturnOrderProcessDetail';

/** What both sides are told, with what one of them is told besides. */
export async function returned(
  side: Side,
  returnOrderId: Id | undefined,
  countsOf: (line: GoodsReturnLine) => OrderedGoods['counts'],
  more: (back: GoodsReturn) => Pick<ReturnRecord, 'order'> & Partial<ReturnRecord>,
): Promise<ReturnRecord> {
  const { data } = await dms(side, { returnOrderId });
  const back = mustExist(data);
  return {
    code: back.documentNum,
    status: back.statusName,
    type: back.documentTypeName,
    goods: (back.itemList ?? []).map(line => goodsOf(line, countsOf(line))),
    creator: [back.userAccount, back.userName],
    created: back.documentDate,
    organisation: back.orgName,
    reason: back.message,
    ...more(back),
  };
}
