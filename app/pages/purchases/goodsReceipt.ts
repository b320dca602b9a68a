import { baseData, dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { AgentOrderLine, MakerOrderDetail } from '../../api/records/orders';
import {
  type DirectDelivery,
  ifNotRefused,
  loadDirectDelivery,
  loadMakerOrderDetail,
  loadNowOrLater,
  mustExist,
  type StockLine,
  singlePortion,
  volume,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';

interface ReceiptLine extends StockLine {
  item: AgentOrderLine;
}

export interface GoodsReceipt {
  /** Missing if an agent sent the goods from its own stock. */
  order?: MakerOrderDetail;
  direct?: DirectDelivery;
  lines: ReceiptLine[];
}

const as = 'dealer';

async function loadDirect({ orderHeader: head }: MakerOrderDetail) {
  if (!['502004', '502008'].includes(`${head.deliveryTypeId}`)) return undefined;
  const { shopCode: shop, contactPhone: phone, orderCode: code } = head;
  return loadDirectDelivery({ type: 1, ids: [], charged: false, shop, phone, code });
}

export async function loadGoodsReceipt(
  purchaseOrderId?: Id,
  orderCode?: string,
): Promise<GoodsReceipt> {
  const [order, purchase, warehouses, grades] = await Promise.all([
    orderCode ? loadMakerOrderDetail({ orderCode }) : undefined,
    dms('getPurchaseOrderDetail', { purchaseOrderId }, { as }),
    loadNowOrLater(() => baseData('inboundWarehouses', { as })),
    // Grades are only displayed; receipts work without them.
    ifNotRefused(baseData('qualityGrades', { as })),
  ]);
  const { purchaseOrderItem = [] } = mustExist(purchase.data);
  const lines = purchaseOrderItem.map((line): ReceiptLine => {
    const rest = Number(line.waitStockBQty) || 0;
    const grade = byKey(grades, line.invStatusId);
    return {
      item: line,
      goods: {
        picture: { productId: line.productCode },
        name: line.model,
        specs: [line.brand, line.colour, volume(line.volume)],
        price: line.price,
        quantity: line.orderedQty,
        counts: [
          ['采购数量', line.orderedQty],
          ['已入库数量', line.shippedQty],
        ],
        showsZeros: true,
        notes: [grade && `库存状态：${grade.name}`],
      },
      remaining: rest,
      warehouses,
      portions: singlePortion(rest, warehouses),
    };
  });
  return { order, direct: order && (await loadDirect(order)), lines };
}

/** Sends one record for each portion that isn't empty. */
export const sendReceipt = (purchaseOrderId: Id | undefined, { lines }: GoodsReceipt) =>
  dms(
    'purchaseOrderIn',
    {
      data: {
        isFinished: true,
        purchaseOrderId,
        purchaseOrderItem: lines.flatMap(({ item: line, portions }) =>
          portions
            .filter(({ quantity }) => quantity)
            .map(({ warehouse, quantity }) => ({
              productCode: line.productCode,
              model: line.model,
              colour: line.colour,
              price: line.price,
              invStatusId: line.invStatusId,
              orderedQty: line.orderedQty,
              outQty: line.outQty,
              priceGroupName: line.priceGroupName ?? '',
              warehouseId: warehouse?.key,
              shippedBqty: quantity,
              waitshippedBqty: line.outQty,
            })),
        ),
      },
    },
    { as },
  );
