import type { StockDocumentLine } from '../../api/records/stockDocuments';
import { joined, Lines, ProductRow } from '../../ComponentLibrary';

/** Its grade and price difference; `regraded`: those that it had, and those that it has got. */
export const itemStatus = (item: Partial<StockDocumentLine>, regraded?: boolean) =>
  joined(
    ' -> ',
    joined('/', item.invStatus ?? item.invStatusName, item.invStatusTypeName),
    regraded && joined('/', item.alertInvStatusName, item.alertInvStatusTypeName),
  );

interface Props {
  of?: StockDocumentLine[];
  regraded?: boolean;
}

/** What a document is about. */
export const StockItems = ({ of = [], regraded }: Props) => (
  <Lines of={of}>
    {(item, place) => (
      <ProductRow
        key={place}
        picture={{ productId: item.productCode }}
        name={item.model}
        specs={[item.colour && `颜色：${item.colour}`, item.statusName]}
        priceName={itemStatus(item, regraded)}
        quantity={Math.trunc(Number(item.bdemandQty ?? item.bDemandQty ?? 0))}
      />
    )}
  </Lines>
);
