import type { Id } from '../../../api/records/common';
import { addToCart, buyNow } from '../../../business/goods/buying';
import { priceComparison } from '../../../business/goods/profit';
import { ComparisonPrice, ShownError } from '../../../ComponentLibrary';
import { purchaseOf, takePart } from './actions';
import { ParticipationSheet, PurchaseSheet } from './PurchaseSheet';
import type { GoodsParams, GoodsRecord } from './records';
import type { Choice } from './useChoice';

/** 'choose' only selects colour and quantity, 'activity' buys in an activity. */
export type SheetName = 'cart' | 'now' | 'choose' | 'activity' | 'compare';

interface Props {
  openSheet?: SheetName;
  onClose: () => void;
  goods: GoodsRecord;
  params: GoodsParams;
  choice: Choice;
  onVariant: (id: Id) => void;
}

export function Sheets({ openSheet, onClose, goods, params, choice, onVariant }: Props) {
  const { product, activity } = goods;
  const { variant, price, quantity, setQuantity } = choice;
  const sheetProps = { variant, quantity, onQuantity: setQuantity, onClose };

  async function buy() {
    if (openSheet === 'choose') return;
    if (openSheet === 'now' && price === null) throw new ShownError('暂无价格', 'info');
    // Orders open the page without `orgCode`. Their `orgId` is that of their first product, or a code.
    const supplierId = params.orgCode ? params.orgId : (product.orgId ?? params.orgId);
    const { variantId, chosenPolicy } = choice;
    const purchase = purchaseOf(goods, supplierId, variantId, chosenPolicy.zhenceid);
    await (openSheet === 'now' ? buyNow : addToCart)(purchase, quantity);
  }

  switch (openSheet) {
    case 'cart':
    case 'now':
    case 'choose':
      return (
        <PurchaseSheet
          {...sheetProps}
          goods={goods}
          onVariant={({ id }) => {
            choice.reset();
            onVariant(id);
          }}
          price={price}
          // The cart takes colours whose price isn't loaded yet, and loads it itself.
          disabled={openSheet === 'now' && (!goods.complete || price === undefined)}
          onConfirm={buy}
        />
      );
    case 'activity':
      return (
        activity && (
          <ParticipationSheet
            {...sheetProps}
            activity={activity}
            name={product.b2bName || product.productName}
            onConfirm={() => takePart(activity, params, quantity)}
          />
        )
      );
    case 'compare':
      return (
        <ComparisonPrice
          visible
          type={1}
          closeMask={onClose}
          data={priceComparison(product, price)}
        />
      );
    default:
      return null;
  }
}
