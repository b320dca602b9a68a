import type { Id } from '../../api/records/common';
import { joined, Lines, ProductRow } from '../../ComponentLibrary';

/** A line of a document that moves stock, or changes its grade. */
export interface StockItem {
  productCode: Id;
  model: string;
  colour?: string;
  /** Some lists have the one, some another. */
  invStatus?: string;
  invStatusName?: string;
  invStatusTypeName?: string;
  /** What it has become. */
  alertInvStatusName?: string;
  alertInvStatusTypeName?: string;
  bdemandQty?: Id;
  bDemandQty?: Id;
  statusName?: string;
}

/** Its grade and price difference; `regraded`: those that it had, and those that it has got. */
export const statusOf = (item: Partial<StockItem>, regraded?: boolean) =>
  joined(
    ' -> ',
    joined('/', item.invStatus ?? item.invStatusName, item.invStatusTypeName),
    regraded && joined('/', item.alertInvStatusName, item.alertInvStatusTypeName),
  );

interface Props {
  of?: StockItem[];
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
        priceName={statusOf(item, regraded)}
        quantity={Math.trunc(Number(item.bdemandQty ?? item.bDemandQty ?? 0))}
      />
    )}
  </Lines>
);
