import type { GatewayAnswers, Listing } from './operationAnswers';
import { pages } from './pages';
import { dms } from './relays';

interface GatewayPaging {
  as?: 'dealer';
  _loading?: boolean;
  /** Path of the rows in the answer, if it isn't a usual one. */
  list?: string;
}

type RowOf<Answer> = Answer extends Listing<infer Row> ? Row : never;

/** Loads one page of a list from the gateway, which expects all filters in `terms`. */
export function dmsPages<Operation extends keyof GatewayAnswers>(
  method: Operation,
  terms: Record<string, unknown>,
  pageNo: number,
  { as, list, ...fields }: GatewayPaging = {},
) {
  const answer = dms(method, { ...fields, terms, page: { pageNo, pageSize: 10 } }, { as });
  return pages(answer as Promise<Listing<RowOf<GatewayAnswers[Operation]>>>, { list });
}
