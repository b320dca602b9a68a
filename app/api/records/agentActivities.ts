import type { Id } from './common';
import type { Attachment } from './files';

export interface ListedAgentActivity {
  id: Id;
  activityTheme: string;
  status: string;
  checkStatus: string;
  custInfoName: string;
  marketCenterName?: string;
  orgName: string;
  applyMonth: string;
  activityPlace: string;
  applyEndTime?: string;
  dataSource?: Id;
  creator?: string;
  /** The present step of the write-off, and its id. */
  writeActivityName?: string;
  writeProcessId?: string;
  writeActivityId?: string;
}

export interface SalesDuringActivity {
  activityShopReal?: Id;
  activityChannelReal?: Id;
}

export interface ActivityCost {
  id?: Id;
  type?: string;
  num?: Id;
  price?: Id;
  remark?: string;
  realNum?: Id;
  realPrice?: Id;
  total?: Id;
  realTotal?: Id;
}

export interface ActivityShare {
  id: Id;
  matklId: Id;
  matklName: string;
  applyCost?: Id;
  writeOffAmount?: Id;
}

export type ActivityCosts = {
  [Kind in
    | 'matkl'
    | 'media'
    | 'temp'
    | 'gift'
    | 'tob'
    | 'other' as `${Kind}DtoList`]?: ActivityCost[];
};

/** An activity with all fields. */
export interface AgentActivityRecord extends ActivityCosts {
  id: Id;
  marketCenterId?: Id;
  marketCenterName?: string;
  orgId?: Id;
  orgName?: string;
  applyMonth?: string;
  applyStartTime?: string;
  applyEndTime?: string;
  custInfoId?: Id;
  custInfoId_name?: string;
  activityTheme?: string;
  activityPlace?: string;
  activityAttributeId?: Id;
  activityAttributeText?: string;
  activityTarget?: Id;
  totalMoney?: Id;
  adCompany?: string;
  /** The first text contains all codes; the names are in a separate field. */
  fxCust?: string[];
  fxCustName?: string;
  cyShop?: string[];
  cyShopName?: string;
  content?: string;
  reason?: string;
  processInstId?: string;
  attachs?: Attachment[];
  sumUpAttachs?: Attachment[];
  voucherAttachs?: Attachment[];
  productLineDtoList?: ActivityShare[];
}

export interface WrittenOffActivity {
  activityTheme: string;
  activityCode: string;
  applyMonth: string;
  applyCost: Id;
  yearStr: string;
  monthStr: string;
  sumCost: Id;
}
