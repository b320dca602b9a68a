import type { Id } from '../../api/records/common';

/** Where a block of a designed page leads. */
export interface DesignLink {
  /** "1" to "9"; a text, as `value` is. */
  pageType?: string;
  value?: string;
  /** An outside address, or what finds a product. */
  query?: string;
}

interface BlockStyleGroup {
  key: string;
  items?: { key: string; value: string }[];
}

/** Everything that the blocks of all kinds may hold; each kind reads its own. */
export interface Settings {
  items?: Item[];
  url?: DesignLink;
  src?: string;
  height?: number;
  title?: string;
  border?: boolean;
  /** Milliseconds. */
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

/** A part of a picture that can be pressed, in points of a drawing 375 wide. */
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
