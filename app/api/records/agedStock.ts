import type { Id } from './common';

/** Stock with its age. */
export interface AgedStock {
  wmrId: Id;
  modelnum: string;
  qualitylv?: string;
  invstatusName?: string;
  /** In stock; not reserved; can be shared; and of that, already requested. */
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

/** Stock that is too old, and can be offered to other dealers. */
export interface OverAgeStock extends AgedStock {
  share?: Id;
  overduedays?: Id;
  orgName?: string;
  isWarning?: string;
  ownerName?: string;
}

/** Stock with its warning level: "预警", "超期". */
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
  /** In stock, already shared, and what else can be shared. */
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
