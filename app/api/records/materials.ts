import type { Id } from './common';

export interface MaterialDelivery extends MaterialTask {
  deliveryDate: string;
  purchaseOrg?: { name?: string };
  supplier?: { name?: string };
}

export interface MaterialPlan extends MaterialTask {
  name: string;
  submitDate?: string;
  endDate?: string;
  submitUser?: { realName?: string };
}

/** Material for a store's display: what the store orders from a plan, or received in a delivery. */
export interface MaterialTask {
  id: Id;
  /** The id for submitting it. */
  taskId: Id;
  code: string;
  /** 1: submitted. */
  status: Id;
  detailList?: MaterialLine[];
}

/** A material with the planned, sent and received quantities. */
export interface MaterialLine {
  id: Id;
  code: string;
  name: string;
  unit?: string;
  submitQuantity?: Id;
  deliveryQuantity?: Id;
  receiveQuantity?: Id;
  remark?: string;
}
