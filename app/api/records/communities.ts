import type { Id, RegionFields } from './common';

/** The results of a community or a task. Each list has its own names for the same figures. */
export type ReachedFigures = Partial<
  Record<
    | ('haveGuide' | 'guestNum' | 'finishGuestNum' | 'guestNumXTY' | 'targetGuestNum')
    | ('scaleGuest' | 'guestNumRate' | 'salesNum' | 'finishSalesNum' | 'salesNumXTY')
    | ('targetSales' | 'targetSalesNum' | 'scaleSales' | 'salesNumRate'),
    Id
  >
>;

/** A residential community. */
export interface Community extends ReachedFigures, RegionFields {
  id: Id;
  houseId: Id;
  houseName: string;
  address?: string;
  deliverDate?: string;
  buildYear?: string;
  totalRoom?: number;
  avgPrice?: number;
  taskNum?: number;
  fitment?: string;
  managerCompany?: string;
  /** 0 not started, 1 started, 2 done. */
  status?: Id;
  type?: string;
  potentialType?: string;
  /** Longitude and latitude. */
  gdx?: Id;
  gdy?: Id;
}

/** A store's targets in a community for some weeks. */
export interface CommunityTask extends ReachedFigures {
  taskId: Id;
  taskName: string;
  shopId?: string;
  shopCode?: string;
  shopName?: string;
  activityId?: Id;
  /** 1: set by the merchant. */
  isSpecialTask?: unknown;
  beginTime: string;
  endTime: string;
}

export interface CommunityTasks {
  houseId: Id;
  houseName: string;
  taskList?: CommunityTask[];
}

export interface CommunityCheckIn {
  checkinTime: string;
  checkinAddress?: string;
}
