import type { Id } from './common';
/** A notice or a to-do for the dealer. */
export interface DealerMessage {
  id: Id;
  /** "0": unread, or not done yet. */
  status: string;
  /** The kind of message, which decides what the user can do. */
  targetUrl: string;
  title: string;
  groupId?: Id;
  groupName?: string;
  content?: string;
  orgName?: string;
  /** The record that it is about. */
  sourceId: Id;
  /** More data: a record as JSON, a code, or a page's address. */
  sourceUrl?: string;
}

export interface Notice extends DealerMessage {
  createdDate?: string;
  /** The kind within its group. */
  type2?: Id;
  title2?: string;
  dec?: string;
  /** The person to contact: "user@778". */
  orderCode?: string;
  custId?: Id;
  account?: string;
}

export interface ToDo extends DealerMessage {
  createDateStr?: string;
  /** Its progress as a text. */
  taskStatus?: string;
}

export interface ToDoGroup {
  backlogType: string;
  typeName: string;
  iconUrl?: string;
  backlogAmount: number;
  backlogDto?: { createDateStr?: string; content?: string };
}

/** The dealer's notices, by kind. */
export interface NotificationGroup {
  noticeType: string;
  typeName: string;
  iconUrl?: string;
  noticeAmount: number;
  noticeDTO?: { createdDate?: string; content?: string };
}

/** The notices of terminal management, by title. */
export interface NotificationSubGroup {
  name: string;
  type: Id;
  pic?: string;
  unreadQty?: Id;
}

/** The user's unread messages of each kind: the total, and the number for each subject. */
export interface UnreadCounts
  extends Partial<Record<'questionNum' | 'noticeNum' | 'taskNum' | 'msgNum', Id>> {
  GG?: { item?: UnreadCount };
  MSG?: { item?: UnreadCount[] };
  TASK?: { item?: UnreadCount[] };
}

export interface UnreadCount {
  unreadNum?: Id;
}

export interface NoticePhones {
  userPhone?: string;
  /** Connects a caller without showing the user's own number. */
  middlePhone?: string;
}

/** The maker asks whether an order may be delivered in another week. */
export interface WeekConsultation {
  /** The id of the to-do. */
  id: Id;
  orderHeader: {
    consultTypeCode: string;
    consultType: string;
    /** The requested week, and the week that was agreed before. */
    weekAdvanceName: string;
    weekName: string;
    agreeStatus: string;
    orgName: string;
    orderCode: string;
    payStatus: string;
    orderType: string;
    orderSource: string;
    deliveryType: string;
    orderAddress: string;
    isRebate: string;
    expireDate: string;
    orderAmt: number;
  };
  orderLines?: {
    productId: Id;
    zzprdmodel: string;
    color?: string;
    makeUpType?: string;
    billPrice: string | number;
    priceGroupName?: string;
    qty: number;
  }[];
}
