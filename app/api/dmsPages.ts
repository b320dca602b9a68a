import type { Answer } from '../core/request';
import type { GatewayOperation } from './operations';
import { pages } from './pages';
import { dms } from './relays';

interface How {
  as?: 'dealer';
  _loading?: boolean;
  /** Where the rows lie, if not where they usually do. */
  list?: string;
}

/** One page of a list of the gateway's, which wants what narrows it in a record of its own. */
export const dmsPages = <Row = Answer>(
  method: GatewayOperation,
  terms: Record<string, unknown>,
  pageNo: number,
  { as, list, ...fields }: How = {},
) =>
  pages<Row>(dms(method, { ...fields, terms, page: { pageNo, pageSize: 10 } }, { as }), { list });
