import type { GoodsReturn } from '../../api/records/returns';
import { ReturnPage, useParams } from '../../ComponentLibrary';
import { returned } from './returned';

/** Where the service department has looked at it first, its finding comes before the customer's words. */
const reasonOf = ({ reasonTypeName, afterSaleId, message = '' }: GoodsReturn) =>
  reasonTypeName ? `${afterSaleId ? `${afterSaleId};` : ''}${reasonTypeName};${message}` : message;

const addressOf = (picture: string) => (picture.startsWith('http') ? picture : `https:${picture}`);

/** What a customer or distributor gives back to this dealer. */
export default function ReturnDetailsXS() {
  const { id } = useParams<'ReturnDetailsXS'>();
  return (
    <ReturnPage
      title="正品退货详情"
      load={() =>
        returned(
          'agentReturnOrderProcessDetail',
          id,
          ({ shippedBqty }) => [['已入库', shippedBqty]],
          back => ({
            order: ['关联销售单号：', back.salesNum],
            receipts: back.stvList ?? [],
            reason: reasonOf(back),
            pictures: back.imageList?.map(addressOf),
          }),
        )
      }
    />
  );
}
