import type { Id } from './common';

/** A permission to see certain goods, announcements or activities. */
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
