import type { Advice } from '../../api/records/shipping';
import type { Action } from '../../components/screen/Actions';
import type { Fact } from '../../components/screen/Facts';
import { joined, phrase } from '../../components/screen/phrases';
import type { TimelineEntry } from '../../components/screen/Timeline';
import type { OrderedGoods } from '../order/GoodsCard';

type MaybeText = string | null | undefined;

/** Where a delivery was at some time. Any part may be missing. */
export const timelineEntry = (
  name: MaybeText,
  remark: MaybeText,
  note?: string,
): TimelineEntry => ({
  title: joined('', phrase`[${name}]`, remark),
  note,
});

/** A part of an order that is shipped separately: a delivery note, an outbound document or a parcel. */
export interface ShippedPart {
  id: string;
  /** Number on its tab. */
  label: string;
  rows: Fact[];
  goods: OrderedGoods[];
  actions?: Action<ShippedPart>[];
  /** Identifies the delivery on the logistics' page, which shows its route. */
  route?: { order: string; system: 'KDV' | 'DMS' };
  /** Loads where it has been, the latest entry first. */
  track?: () => Promise<TimelineEntry[]>;
  /** Loads pictures of the signed receipts. */
  receipts?: () => Promise<string[]>;
}

/** The progress of a shipment, in the same form for all back ends. */
export interface Shipping {
  /** The kind of order. */
  kind: string;
  code: string;
  status?: string;
  notes: ShippedPart[];
  actions?: Action<Shipping>[];
  /** Details that are shown once the card is unfolded. */
  rows?: Fact[];
  advice?: Advice[];
}
