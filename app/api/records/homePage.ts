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

/** A picture at the top of the home tab. */
export interface TopPicture {
  /** A file of the picture host's gallery. */
  imgName: string;
  /** The page that it advertises. */
  url?: string;
}
