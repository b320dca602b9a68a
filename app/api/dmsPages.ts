import type { GatewayAnswers, Listing } from './operationAnswers';
import { pages } from './pages';
import { dms } from './relays';

interface GatewayPaging {
  as?: 'dealer';
  _loading?: boolean;
  /** Where the rows are in the answer, if not at the usual place. */
  list?: string;
}

type RowOf<Answer> = Answer extends Listing<infer Row> ? Row : never;

/** One page of a list from the gateway, which takes the filters as a record of their own. */
export function dmsPages<Operation extends keyof GatewayAnswers>(
  method: Operation,
  terms: Record<string, unknown>,
  pageNo: number,
  { as, list, ...fields }: GatewayPaging = {},
) {
  const asked = dms(method, { ...fields, terms, page: { pageNo, pageSize: 10 } }, { as });
  return pages(asked as Promise<Listing<RowOf<GatewayAnswers[Operation]>>>, { list });
}
