import type { Id } from '../../../api/records/common';
import { addToCart, buyNow } from '../../../business/goods/buying';
import { priceComparison } from '../../../business/goods/profit';
import { ComparisonPrice, ShownError } from '../../../ComponentLibrary';
import { takePart, wantedOf } from './actions';
import { ParticipationSheet, PurchaseSheet } from './PurchaseSheet';
import type { GoodsParams, GoodsRecord } from './records';
import type { Choice } from './useChoice';

/** To put it into the cart, to buy it now, only to choose, to take part, or to compare prices. */
export type Opened = 'cart' | 'now' | 'choose' | 'activity' | 'compare';

interface Props {
  opened?: Opened;
  onClose: () => void;
  goods: GoodsRecord;
  params: GoodsParams;
  choice: Choice;
  onVariant: (id: Id) => void;
}

/** The sheet that is open, if any. */
export function Sheets({ opened, onClose, goods, params, choice, onVariant }: Props) {
  const { product, activity } = goods;
  const { variant, price, quantity, setQuantity } = choice;
  const sheet = { variant, quantity, onQuantity: setQuantity, onClose };

  async function buy() {
    if (opened === 'choose') return;
    if (opened === 'now' && price === null) throw new ShownError('暂无价格', 'info');
    const wanted = wantedOf(goods, params.orgId, choice.variantId, choice.line.zhenceid);
    await (opened === 'now' ? buyNow : addToCart)(wanted, quantity);
  }

  switch (opened) {
    case 'cart':
    case 'now':
    case 'choose':
      return (
        <PurchaseSheet
          {...sheet}
          goods={goods}
          onVariant={({ id }) => {
            choice.forget();
            onVariant(id);
          }}
          price={price}
          // The cart takes any colour: what it costs is asked for there.
          disabled={opened === 'now' && (!goods.complete || price === undefined)}
          onConfirm={buy}
        />
      );
    case 'activity':
      return (
        activity && (
          <ParticipationSheet
            {...sheet}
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
