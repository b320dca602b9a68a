import type { Id } from '../../api/records/common';

export interface DesignLink {
  /** A text from "1" to "9". */
  pageType?: string;
  value?: string;
  /** A web address, or the ids of a product. */
  query?: string;
}

interface BlockStyleGroup {
  key: string;
  items?: { key: string; value: string }[];
}

/** The settings of all kinds of blocks. Each kind uses only its own. */
export interface Settings {
  items?: Item[];
  url?: DesignLink;
  src?: string;
  height?: number;
  title?: string;
  border?: boolean;
  /** In milliseconds. */
  interval?: number | string;
  coordinates?: (Zone | null)[];
  moreSwitch?: boolean;
  lateralSwitch?: boolean;
  type?: string;
  buyButton?: boolean;
  moreImg?: string;
}

/** A tab, a slide, an entry of a navigation bar or a product. */
export interface Item {
  id?: Id;
  name?: string;
  src?: string;
  text?: string;
  url?: DesignLink;
  orgId?: Id;
  orgCode?: string;
  defaultImg?: string;
  title?: string;
  desc?: string;
  price?: number;
}

/**
 * A part of a picture that can be pressed. Its numbers are points of a drawing that is 375 wide.
 */
interface Zone {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  url?: DesignLink;
}

export interface DesignBlock {
  component: string;
  content?: { data?: Settings };
  style?: BlockStyleGroup[];
}
