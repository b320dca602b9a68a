export interface RecentMenuVisit {
  customerAccountSourceUrl?: string;
  customerAccountSourceName?: string;
  iconUrl?: string;
  menuCode?: string;
}

export interface PolicyPage {
  pageContent?: string;
  pageKey?: string;
}

export interface TopPicture {
  /** A file of the picture host's gallery. */
  imgName: string;
  /** The page that it advertises. */
  url?: string;
}
