import type { Id } from './common';

/** Stock and how long it has lain there. */
export interface AgedStock {
  wmrId: Id;
  modelnum: string;
  qualitylv?: string;
  invstatusName?: string;
  /** On hand; not promised to anybody; what can be shared; and of that, what was asked for already. */
  baseqty?: Id;
  avbbaseqty?: Id;
  avbshareqty?: Id;
  checkqty?: Id;
  ininvdate?: string;
  /** In days. */
  invage?: Id;
  warehouseName?: string;
  materialgroup?: string;
  invtypeName?: string;
}

/** What has lain too long, and can be offered to other dealers. */
export interface OverAgeStock extends AgedStock {
  share?: Id;
  overduedays?: Id;
  orgName?: string;
  isWarning?: string;
  ownerName?: string;
}

/** Stock with what its age means: "预警", "超期". */
export interface WatchedStock extends AgedStock {
  share?: boolean;
  ruvi_stockagestatus?: string;
}

/** An application to offer old stock to others. */
export interface ShareApplication {
  applyNo: string;
  statusName: string;
  theme?: string;
  creator?: string;
  createdDate?: string;
  /** Who has decided on it last, and when. */
  modifier?: string;
  modifiedDate?: string;
}

export interface ShareApplicationLine {
  model: string;
  colour?: string;
  invStatusName?: string;
  quvlitylv?: string;
  invStatusTypeName?: string;
  warehouseInfoLgortName?: string;
  ininvdate?: string;
  ownerName?: string;
  /** At hand, shared already, and what more can be. */
  avaqty?: Id;
  alreadyshareqty?: Id;
  avbshareqty?: Id;
  /** Asked for, offered now, and taken by others. */
  planqty?: Id;
  bigQty?: Id;
  realqty?: Id;
  remark?: string;
  checkRemark?: string;
}
