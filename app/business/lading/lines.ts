import type { Lading, MakerOrder } from '../../api/records/orders';

/** Whose documents are signed for: orders from the maker, from an agent, sales, transfers of stock. */
export type LadingOf = 'O' | 'P' | 'S' | 'D';

/** Not signed for yet, and not being signed for. */
const isOpen = ({ ladingStatus }: Lading) => !['1', '2'].includes(`${ladingStatus}`);

/** What is picked up of orders from the maker, by the numbers under which its warehouse knows them. */
export const makerLines = (orders: MakerOrder[]) =>
  orders.flatMap(({ items = [], matklName, shareWarehouseName }) =>
    items
      .filter(({ erpQty }) => Number(erpQty) > 0)
      .flatMap(({ sapOrderList = [], productName, qty }) =>
        sapOrderList
          .filter(document => document.sapOrderCode && isOpen(document))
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

const linesIn = { P: 'purchaseOrderItem', S: 'salesOrderItem', D: 'staItems' } as const;

/** What is picked up of any other documents. */
export const itemIds = (of: keyof typeof linesIn, documents: Document[]) =>
  documents
    .flatMap(document => document[linesIn[of]] ?? [])
    .filter(isOpen)
    .map(({ itemId }) => ({ itemId }));
