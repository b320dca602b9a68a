import type { Id } from '../../api/records/common';
import type { MakerOrder } from '../../api/records/orders';

type Lines = { erpQty?: Id }[];

/** Why some can't be signed for yet: their warehouse must have confirmed at least one line of each. */
export function unconfirmed<Document extends { orderCode: string }>(
  documents: Document[],
  linesOf: (document: Document) => Lines | undefined,
): string | undefined {
  const early = documents.filter(document =>
    (linesOf(document) ?? []).every(({ erpQty }) => Number(erpQty) <= 0),
  );
  const codes = new Set(early.map(({ orderCode }) => orderCode));
  return codes.size
    ? `${[...codes].join('、')}订单流程未到SAP提货仓库确认，暂不可签署自提委托书`
    : undefined;
}

/** The same for orders from the maker, which leave out what is 0. */
export const unconfirmedOrders = (orders: MakerOrder[]) =>
  unconfirmed(orders, ({ items = [] }) => items.map(({ erpQty = 0 }) => ({ erpQty })));
