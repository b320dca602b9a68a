import type { StockDocumentLine } from '../../api/records/stockDocuments';
import { joined, Lines, ProductRow } from '../../ComponentLibrary';

/** Grade and type of price difference; with `isRegraded`, before and after the change. */
export const itemStatus = (item: Partial<StockDocumentLine>, isRegraded?: boolean) =>
  joined(
    ' -> ',
    joined('/', item.invStatusName ?? item.invStatus, item.invStatusTypeName),
    isRegraded && joined('/', item.alertInvStatusName, item.alertInvStatusTypeName),
  );

interface Props {
  of?: StockDocumentLine[];
  isRegraded?: boolean;
}

export const StockItems = ({ of = [], isRegraded }: Props) => (
  <Lines of={of}>
    {(item, index) => (
      <ProductRow
        key={index}
        picture={{ productId: item.productCode }}
        name={item.model}
        specs={[item.colour && `颜色：${item.colour}`, item.statusName]}
        priceName={itemStatus(item, isRegraded)}
        quantity={Math.trunc(Number(item.bdemandQty ?? item.bDemandQty ?? 0))}
      />
    )}
  </Lines>
);
