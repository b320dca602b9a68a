import type { Id } from './common';

/** What the maker announces, in the list of all. */
export interface ListedAnnouncement {
  id: Id;
  billBoardName?: string;
  title?: string;
  organizationName: string;
  publishDate: string;
}

/** The same in the lists of read and unread ones. */
export interface SortedAnnouncement {
  id: Id;
  title: string;
  organizationName?: string;
  classifyName?: string;
  createDate: string;
}

/** One of them, as its author laid it out. */
export interface Announcement {
  title: string;
  billBoardName: string;
  organizationName: string;
  publishDate: string;
  content: string;
}

/** An article of the app’s manuals. */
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
