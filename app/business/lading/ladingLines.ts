import type { Lading, MakerOrder } from '../../api/records/orders';

/**
 * The documents that are signed for: orders to the maker (O), orders to an agent (P), sales (S),
 * stock transfers (D).
 */
export type LadingSource = 'O' | 'P' | 'S' | 'D';

/** 1: a signature was requested; 2: signed. */
const isUnsigned = ({ ladingStatus }: Lading) => !['1', '2'].includes(`${ladingStatus}`);

/** The goods to be picked up from orders to the maker. Its warehouse knows them by their SAP codes. */
export const makerLines = (orders: MakerOrder[]) =>
  orders.flatMap(({ items = [], matklName, shareWarehouseName }) =>
    items
      .filter(({ erpQty }) => Number(erpQty) > 0)
      .flatMap(({ sapOrderList = [], productName, qty }) =>
        sapOrderList
          .filter(document => document.sapOrderCode && isUnsigned(document))
          .map(({ sapOrderCode }) => ({
            orderCode: sapOrderCode,
            spartName: matklName,
            productName,
            number: qty,
            warehouse: shareWarehouseName,
          })),
      ),
  );

type Line = Lading & { itemId?: unknown };
type Document = Partial<Record<'purchaseOrderItem' | 'salesOrderItem' | 'staItems', Line[]>>;

const lineFields = { P: 'purchaseOrderItem', S: 'salesOrderItem', D: 'staItems' } as const;

/** The goods to be picked up from all other documents. */
export const itemIds = (source: keyof typeof lineFields, documents: Document[]) =>
  documents
    .flatMap(document => document[lineFields[source]] ?? [])
    .filter(isUnsigned)
    .map(({ itemId }) => ({ itemId }));
