import type { Id } from './common';

/** One permission: goods, announcements, activities and so on that the dealer may see. */
interface DesignRelation {
  type: number;
  data: string;
}

export interface DesignSummary {
  id: Id;
  name?: string;
  relations?: DesignRelation[];
}

export interface DesignRecord {
  id: Id;
  /** The blocks, as JSON. */
  data?: string;
}
