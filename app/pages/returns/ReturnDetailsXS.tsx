import type { GoodsReturn } from '../../api/records/returns';
import { ReturnPage, useParams } from '../../ComponentLibrary';
import { loadReturn } from './loadReturn';

/** The finding of the after-sales service, if there is one, followed by the customer's message. */
const reasonOf = ({ reasonTypeName, afterSaleId, message = '' }: GoodsReturn) =>
  reasonTypeName ? `${afterSaleId ? `${afterSaleId};` : ''}${reasonTypeName};${message}` : message;

const withProtocol = (picture: string) =>
  picture.startsWith('http') ? picture : `https:${picture}`;

/** A return from a customer or distributor. */
export default function ReturnDetailsXS() {
  const { id } = useParams<'ReturnDetailsXS'>();
  return (
    <ReturnPage
      title="正品退货详情"
      load={() =>
        loadReturn(
          'agentReturnOrderProcessDetail',
          id,
          ({ shippedBqty }) => [['已入库', shippedBqty]],
          goodsReturn => ({
            order: ['关联销售单号：', goodsReturn.salesNum],
            receipts: goodsReturn.stvList ?? [],
            reason: reasonOf(goodsReturn),
            pictures: goodsReturn.imageList?.map(withProtocol),
          }),
        )
      }
    />
  );
}
