import { isSame } from '../../components/screen/isSame';
import { sleep } from '../../core/CommonUtils';
import { notice } from '../../core/popups/dialogs';
import { quietly } from '../../core/request/requestQueue';
import { ShownError } from '../../core/ShownError';
import { byKey } from '../../core/utilities/records';
import { findMissingPrice, UserActionNeeded } from './checks';
import { type Order, type OrderLine, wantedLines } from './order';
import type { OrderSpec } from './spec';

interface Entry {
  id?: OrderLine['id'];
  price?: number | string;
  quantity?: number | string;
}

/**
 * Updates lines with the back end's latest prices and quantities. Lines that are gone are removed;
 * a quantity that the answer lacks stays.
 */
export const currentLines = <Line extends OrderLine>(
  lines: Line[],
  entries: Entry[] = [],
): Line[] =>
  lines.flatMap(line => {
    const entry = byKey(entries, line.id, 'id');
    const { price = Number.NaN, quantity = line.quantity } = entry ?? {};
    return entry ? [{ ...line, price: Number(price), quantity: Number(quantity) }] : [];
  });

const termsOf = ({ lines }: Pick<Order, 'lines'>) =>
  wantedLines(lines).map(({ id, price, quantity }) => [`${id}`, price || 0, quantity]);

/** How long an order waits for the comparison, in milliseconds. */
const timeout = 10_000;

/**
 * Carts, claims and prices may change while a form is open. If they have, the form shows the new
 * ones, and nothing is sent.
 */
export async function stopIfChanged<O extends Order>(order: O, { loadCurrent }: OrderSpec<O>) {
  // Without an answer the order is sent: the back end has the last word.
  const request = quietly(() => loadCurrent?.(order))?.catch(() => undefined);
  const current = await Promise.race([request, sleep(timeout)]);
  if (!current || isSame(termsOf(current), termsOf(order))) return;
  const remainingLines = wantedLines(current.lines);
  const problem = remainingLines.length
    ? findMissingPrice(remainingLines)
    : '商品已失效或已下单，请返回重新选择';
  if (problem) throw new ShownError(problem);
  throw new UserActionNeeded(change => {
    change(current);
    return notice('商品价格或数量已更新，请核对后重新提交');
  });
}
