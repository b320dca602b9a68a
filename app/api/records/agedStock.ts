import type { Id } from './common';

export interface AgedStock {
  wmrId: Id;
  modelnum: string;
  qualitylv?: string;
  invstatusName?: string;
  /** Quantities: in stock, not reserved, available for sharing, and already applied for. */
  baseqty?: Id;
  avbbaseqty?: Id;
  avbshareqty?: Id;
  checkqty?: Id;
  ininvdate?: string;
  /** Age in days. */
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
  /** The person who made the last decision, and the time. */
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
  /** Quantities: in stock, already shared, and still available for sharing. */
  avaqty?: Id;
  alreadyshareqty?: Id;
  avbshareqty?: Id;
  /** Quantities: applied for, offered now, and taken by others. */
  planqty?: Id;
  bigQty?: Id;
  realqty?: Id;
  remark?: string;
  checkRemark?: string;
}
