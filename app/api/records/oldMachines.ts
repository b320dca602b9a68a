import type { Id } from './common';

/** An old machine that a customer trades in, until the store has passed it on. */
export interface OldMachine {
  id: Id;
  recycleOrder: string;
  status: 'TODO' | 'TO_RECYCLED' | 'RECYCLED' | 'NOTICED' | 'CANCEL' | 'DONE';
  statusName: string;
  /** 2: the maker's own recycling, in which the store does little. */
  source?: Id;
  sourceName?: string;
  recycleType?: Id;
  custShopInfoName: string;
  createdDate?: string;
  oldCategory?: string;
  machineCategory?: string;
  modelUnit?: string;
  year?: string;
  appearance?: string;
  functional?: string;
  /** An estimate until the order is done. */
  estimatedPrice?: Id;
  contacts?: string;
  contactsPhone?: string;
  address?: string;
  expectedDate?: string;
  custDealDate?: string;
  dealMethodName?: string;
  /** The company that collects old machines from the store. */
  oldCust?: string;
  oldCustPhone?: string;
  oldCustDealDate?: string;
}

/** The category of an old machine, and how it is disposed of. */
export interface OldMachineTerms {
  oldMachCategory?: string;
  oldMachCategoryName?: string;
  oldMachTreatWay?: string;
  oldMachTreatWayName?: string;
}
