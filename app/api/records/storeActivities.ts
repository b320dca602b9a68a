import type { Id } from './common';
import type { Attachment } from './files';

export interface PosterTemplate {
  id: Id;
  templateName: string;
  activityTypeName?: string;
  validity?: string;
  activityPolicy?: { attachPath?: string };
  /** The design as JSON; only the back end reads it. */
  templateConfiguration: string;
}

export interface ListedStoreActivity {
  id: Id;
  activityTheme?: string;
  activityLabel?: string;
  activityLabelId: Id;
  activityPoster: string;
  status: string;
  startTime: string;
  endTime: string;
  fullName: string;
  applyCount?: Id;
  /** Amounts are in ten thousand yuan. */
  projectedIncome?: Id;
  changeCount?: Id;
  changeAmount?: Id;
  salePercentageComplete?: string;
  rebate?: Id;
  showSalesRebate?: Id;
  checkStatusShow?: Id;
  reviewStatusShow?: Id;
  feedback?: string;
  /** "true" (a text): the activity can be changed. */
  isEdit?: unknown;
  /** The residential community in which the store looks for customers. */
  houseName?: string;
}

export interface StoredStoreActivity {
  id: Id;
  shopInfoId: Id;
  shopInfoName: string;
  activityLabelId: Id;
  activityTheme: string;
  startTime: string;
  programmeAttachmentDtoList?: Attachment[];
  saleInfoList?: {
    id: Id;
    matklId: Id;
    matklName: string;
    planSaleMoney?: Id;
    activityPlanGuest?: Id;
    /** The ids of the people, joined by ",". */
    fellowPeople?: string;
  }[];
  posterDTO?: {
    id: Id;
    /** "1": made from a template. */
    posterType: Id;
    posterTemplateId?: Id;
    posterTemplateName?: string;
    specialStoreName?: string;
    specialStoreAddress?: string;
    phone?: string;
    activityPoster?: Attachment;
  };
  rejectReason?: string;
}

export interface ActivitySales {
  matklName: string;
  realSale?: Id;
  planSale?: Id;
  /** "85%" */
  saleRebate?: string;
}

/** Amounts are in ten thousand yuan. */
export interface ActivityRebate {
  updateTime?: string;
  totalAmount?: Id;
  rebate?: Id;
  douyinNum?: Id;
  oldNewNum?: Id;
  guestNum?: Id;
  highMoney?: Id;
  midMoney?: Id;
  lowMoney?: Id;
  saleInfoList?: ActivitySales[];
}
