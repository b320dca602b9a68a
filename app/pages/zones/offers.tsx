import type { SpecialOffer } from '../../api/records/zones';
import { badgesOf, type ProductRow, StepperNew, AtomicStyles as s } from '../../ComponentLibrary';
import type { Selection } from './useSelection';

/** NaN if the back end doesn't state the total. */
export const offersLeft = ({ count, buyCount = 0 }: SpecialOffer) => count - buyCount;

/** Props of `ProductRow` for a special offer. While it is sold, a quantity can be chosen. */
export const offerRow = (
  offer: SpecialOffer,
  picks: Selection<SpecialOffer>,
  isSold: boolean,
): Parameters<typeof ProductRow>[0] => ({
  picture: { productId: offer.productId, model: offer.productModel },
  name: offer.productModel,
  badges: badgesOf(offer.productLabel, ['免运费', '翎澈']),
  price: offer.billPrice,
  priceName: offer.billPrice === undefined ? '暂无价格' : undefined,
  right: isSold && (
    <StepperNew
      value={picks.quantityOf(offer)}
      min={0}
      max={offersLeft(offer)}
      onChange={quantity => picks.set(offer, quantity)}
      style={s.w(96)}
    />
  ),
});
