import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import { found, type Goods, type Receipt, type Returned, volume } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

interface ReturnedLine {
  productCode: Id;
  model: string;
  bprice?: number;
  borderedQty?: number;
  brand?: string;
  colour?: string;
  volume?: number;
  shippedBqty?: number;
  waitStockBQty?: number;
}

/** A return as the gateway tells it to either side. */
export interface GatewayReturn {
  documentNum: string;
  statusName: string;
  documentTypeName?: string;
  itemList?: ReturnedLine[];
  userAccount?: string;
  userName?: string;
  documentDate?: string;
  orgName?: string;
  message?: string;
  /** Told to the seller. */
  salesNum?: string;
  afterSaleId?: Id;
  reasonTypeName?: string;
  stvList?: Receipt[];
  imageList?: string[];
  /** Told to the buyer. */
  refDocumentNum?: string;
  cancelMessage?: string;
}

const goodsOf = (line: ReturnedLine, counts: Goods['counts']): Goods => ({
  picture: HostConfig.productPicture(line.productCode),
  name: line.model,
  specs: [line.brand, line.colour, volume(line.volume)],
  volume: line.volume,
  price: line.bprice ?? 0,
  quantity: line.borderedQty ?? 0,
  counts,
  zeros: true,
});

type Side = 'agentReturnOrderProcessDetail' | 'distributorReturnOrderProcessDetail';

/** What both sides are told, with what one of them is told besides. */
export async function returned(
  side: Side,
  returnOrderId: Id | undefined,
  countsOf: (line: ReturnedLine) => Goods['counts'],
  more: (back: GatewayReturn) => Pick<Returned, 'order'> & Partial<Returned>,
): Promise<Returned> {
  const { data } = await dms<{ data?: GatewayReturn }>(side, { returnOrderId });
  const back = found(data);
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
