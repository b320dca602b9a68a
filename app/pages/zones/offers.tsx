import type { Id } from '../../api/records/common';
import { badgesOf, type ProductRow, StepperNew, AtomicStyles as s } from '../../ComponentLibrary';
import type { Selection } from './useSelection';

/** A product that the maker sells for less for a while: by its grade, and so many to each dealer. */
export interface Offered {
  id: Id;
  /** The offer that it belongs to. */
  preferentialId?: Id;
  reportCode: string;
  fwOrgId: Id;
  fwOrgName?: string;
  matklId: Id;
  matklName?: string;
  productId?: Id;
  productModel: string;
  productLabel?: string;
  importInfo?: string;
  batch?: string;
  billPrice?: number;
  standPrice?: number;
  loadVolume?: number;
  status?: string | number;
  statusName?: string;
  /** How many were agreed, and how many ordered. */
  count: number;
  buyCount: number;
  modifiedDate?: string;
  startDate?: string;
  endDate?: string;
}

/** Unknown where the back end doesn't say how much there was. */
export const restOf = ({ count, buyCount = 0 }: Offered) => count - buyCount;

/** What every list shows of it; a quantity can be set while it is sold. */
export const offerRow = (
  offer: Offered,
  picks: Selection<Offered>,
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
      max={restOf(offer)}
      onChange={quantity => picks.set(offer, quantity)}
      style={s.w(96)}
    />
  ),
});
