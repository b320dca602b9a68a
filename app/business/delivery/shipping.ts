import type { Advice } from '../../api/records/shipping';
import type { Action } from '../../components/screen/Actions';
import type { Fact } from '../../components/screen/Facts';
import { joined, phrase } from '../../components/screen/phrases';
import type { TimelineEntry } from '../../components/screen/Timeline';
import type { OrderedGoods } from '../order/GoodsCard';

type MaybeText = string | null | undefined;

/** Where a delivery was at some time, as far as anybody has said it. */
export const station = (name: MaybeText, said: MaybeText, note?: string): TimelineEntry => ({
  title: joined('', phrase`[${name}]`, said),
  note,
});

/** A part of an order that is sent by itself: a delivery note, an outbound document, a parcel. */
export interface SentPart {
  id: string;
  /** The number that its tab shows. */
  label: string;
  rows: Fact[];
  goods: OrderedGoods[];
  actions?: Action<SentPart>[];
  /** By which the logistics' own page shows its way. */
  route?: { order: string; system: 'KDV' | 'DMS' };
  /** Where it has been, the newest first. */
  track?: () => Promise<TimelineEntry[]>;
  /** Pictures of what was signed. */
  receipts?: () => Promise<string[]>;
}

/** How an order is being sent, whoever sends it. */
export interface Shipping {
  /** What kind of order it is. */
  kind: string;
  code: string;
  status?: string;
  notes: SentPart[];
  actions?: Action<Shipping>[];
  /** What else its card tells once it is opened. */
  rows?: Fact[];
  advice?: Advice[];
}
