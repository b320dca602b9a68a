import type { SpecialOffer } from '../../api/records/zones';
import { badgesOf, type ProductRow, StepperNew, AtomicStyles as s } from '../../ComponentLibrary';
import type { Selection } from './useSelection';

/** Unknown where the back end doesn't say how much there was. */
export const offersLeft = ({ count, buyCount = 0 }: SpecialOffer) => count - buyCount;

/** What every list shows of it; a quantity can be set while it is sold. */
export const offerRow = (
  offer: SpecialOffer,
  picks: Selection<SpecialOffer>,
  sold: boolean,
): Parameters<typeof ProductRow>[0] => ({
  picture: { productId: offer.productId, model: offer.productModel },
  name: offer.productModel,
  badges: badgesOf(offer.productLabel, ['免运费', '翎澈']),
  price: offer.billPrice,
  priceName: offer.billPrice === undefined ? '暂无价格' : undefined,
  right: sold && (
    <StepperNew
      value={picks.of(offer)}
      min={0}
      max={offersLeft(offer)}
      onChange={quantity => picks.set(offer, quantity)}
      style={s.w(96)}
    />
  ),
});
