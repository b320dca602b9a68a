import type { Id } from '../../api/records/common';
import type { Regions } from '../../components/region/cascade';

export interface UserSource {
  id: Id;
  source: string;
}
export interface UserLabel {
  id: Id;
  label: string;
}

/** Somebody who gets a delivery or a visit, and the address. */
export interface Receiver {
  regions: Regions;
  street: string;
  contact: string;
  phone: string;
}

/** Somebody who buys from a dealer. */
export interface EndUser extends Receiver {
  /** "1" male, "2" female. */
  gender: string;
  source?: UserSource;
  labels: UserLabel[];
  /** "1": bought with the state's subsidy, "0": without. */
  subsidy?: string;
}

export const usualSource: UserSource = { id: 5007684, source: '自然到访' };
export const usualLabels: UserLabel[] = [{ id: 5007817, label: '新居' }];

export const newUser: EndUser = {
  regions: {},
  street: '',
  contact: '',
  phone: '',
  gender: '1',
  source: usualSource,
  labels: usualLabels,
};
