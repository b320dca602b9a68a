import { ReturnPage, useParams } from '../../ComponentLibrary';
import { loadReturn } from './loadReturn';

/** A return to a supplier. */
export default function ReturnDetailsCG() {
  const { id } = useParams<'ReturnDetailsCG'>();
  return (
    <ReturnPage
      title="正品退货详情"
      load={() =>
        loadReturn(
          'distributorReturnOrderProcessDetail',
          id,
          ({ shippedBqty, waitStockBQty }) => [
            ['已出库', shippedBqty],
            ['待出库', waitStockBQty],
          ],
          ({ refDocumentNum, statusName, cancelMessage }) => ({
            order: ['关联采购单号：', refDocumentNum],
            cancelled: ['已取消', '已失效'].includes(statusName) ? cancelMessage : undefined,
          }),
        )
      }
    />
  );
}
