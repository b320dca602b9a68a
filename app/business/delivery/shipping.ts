import type { Advice } from '../../api/records/shipping';
import type { Action } from '../../components/screen/Actions';
import type { Fact } from '../../components/screen/Facts';
import { joined, phrase } from '../../components/screen/phrases';
import type { Entry } from '../../components/screen/Timeline';
import type { Goods } from '../order/goods';

type Told = string | null | undefined;

/** Where a delivery was at some time, as far as anybody has said it. */
export const station = (name: Told, said: Told, note?: string): Entry => ({
  title: joined('', phrase`[${name}]`, said),
  note,
});

/** A part of an order that is sent by itself: a delivery note, an outbound document, a parcel. */
export interface Note {
  id: string;
  /** The number that its tab shows. */
  label: string;
  rows: Fact[];
  goods: Goods[];
  actions?: Action<Note>[];
  /** By which the logistics' own page shows its way. */
  route?: { order: string; system: 'KDV' | 'DMS' };
  /** Where it has been, the newest first. */
  track?: () => Promise<Entry[]>;
  /** Pictures of what was signed. */
  receipts?: () => Promise<string[]>;
}

/** How an order is being sent, whoever sends it. */
export interface Shipping {
  /** What kind of order it is. */
  kind: string;
  code: string;
  status?: string;
  notes: Note[];
  actions?: Action<Shipping>[];
  /** What else its card tells once it is opened. */
  rows?: Fact[];
  advice?: Advice[];
}
