import type { GatewayAnswers, Listing } from './operationAnswers';
import { pages } from './pages';
import { dms } from './relays';

interface GatewayPaging {
  as?: 'dealer';
  _loading?: boolean;
  /** Where the rows lie, if not where they usually do. */
  list?: string;
}

type RowOf<Answer> = Answer extends Listing<infer Row> ? Row : never;

/** One page of a list of the gateway's, which wants what narrows it in a record of its own. */
export function dmsPages<Operation extends keyof GatewayAnswers>(
  method: Operation,
  terms: Record<string, unknown>,
  pageNo: number,
  { as, list, ...fields }: GatewayPaging = {},
) {
  const asked = dms(method, { ...fields, terms, page: { pageNo, pageSize: 10 } }, { as });
  return pages(asked as Promise<Listing<RowOf<GatewayAnswers[Operation]>>>, { list });
}
