import type { Id, RegionFields } from './common';

/** What was reached in a community, or for a task. Each list has names of its own for the same figures. */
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
  /** 0 nobody has begun there, 1 somebody has, 2 it is done. */
  status?: Id;
  type?: string;
  potentialType?: string;
  /** Its place on the map: longitude, then latitude. */
  gdx?: Id;
  gdy?: Id;
}

/** What a store wants to reach in a community within some weeks. */
export interface CommunityTask extends ReachedFigures {
  taskId: Id;
  taskName: string;
  shopId?: string;
  shopCode?: string;
  shopName?: string;
  activityId?: Id;
  /** 1: the merchant gave it to itself. */
  isSpecialTask?: unknown;
  beginTime: string;
  endTime: string;
}

/** A community with what a store does there now. */
export interface CommunityTasks {
  houseId: Id;
  houseName: string;
  taskList?: CommunityTask[];
}

/** A field worker was there. */
export interface CommunityCheckIn {
  checkinTime: string;
  checkinAddress?: string;
}
