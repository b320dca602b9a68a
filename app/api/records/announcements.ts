import type { Id } from './common';

/** An announcement of the maker in the list of all announcements. */
export interface ListedAnnouncement {
  id: Id;
  billBoardName?: string;
  title?: string;
  organizationName: string;
  publishDate: string;
}

/** An announcement in the lists of read and unread ones. */
export interface SortedAnnouncement {
  id: Id;
  title: string;
  organizationName?: string;
  classifyName?: string;
  createDate: string;
}

/** An announcement with its content as HTML. */
export interface Announcement {
  title: string;
  billBoardName: string;
  organizationName: string;
  publishDate: string;
  content: string;
}

export interface ManualArticle {
  id: string | number;
  title: string;
  /** 1 once the user has read it. */
  read?: number;
  createdDate: string;
  modifiedDate?: string;
  readingNumber: number;
  manualMenuName: string;
}

/** An announcement on the home page, or in front of it. */
export interface FrontAnnouncement {
  id: Id;
  /** 1: must be read before anything else. */
  isPop?: Id;
  plate?: Id;
  title?: string;
  createdDate?: string;
  createdate?: string;
  popupWindowContent?: string;
}
