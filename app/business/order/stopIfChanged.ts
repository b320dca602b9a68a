import { isSame } from '../../components/screen/isSame';
import { sleep } from '../../core/CommonUtils';
import { notice } from '../../core/popups/dialogs';
import { quietly } from '../../core/request/requestQueue';
import { ShownError } from '../../core/ShownError';
import { byKey } from '../../core/utilities/records';
import { UserActionNeeded, unpricedIn } from './checks';
import { type Order, type OrderLine, wantedLines } from './order';
import type { OrderSpec } from './spec';

interface Entry {
  id?: OrderLine['id'];
  price?: number | string;
  quantity?: number | string;
}

/** The lines as the back end's newest answer has them; a quantity that it doesn't tell stays. */
export const linesNow = <Line extends OrderLine>(lines: Line[], entries: Entry[] = []): Line[] =>
  lines.flatMap(line => {
    const found = byKey(entries, line.id, 'id');
    const { price = Number.NaN, quantity = line.quantity } = found ?? {};
    return found ? [{ ...line, price: Number(price), quantity: Number(quantity) }] : [];
  });

const termsOf = ({ lines }: Pick<Order, 'lines'>) =>
  wantedLines(lines).map(({ id, price, quantity }) => [`${id}`, price || 0, quantity]);

/** For so many milliseconds an order waits for the comparison. */
const patience = 10_000;

/**
 * Carts, claims and prices change while a form stands open. What was confirmed is what is ordered: a
 * difference is shown, and nothing is sent.
 */
export async function stopIfChanged<O extends Order>(order: O, { present }: OrderSpec<O>) {
  // Without an answer the order is sent: the back end that takes it has the last word.
  const asked = quietly(() => present?.(order))?.catch(() => undefined);
  const now = await Promise.race([asked, sleep(patience)]);
  if (!now || isSame(termsOf(now), termsOf(order))) return;
  const left = wantedLines(now.lines);
  const unpriced = left.length ? unpricedIn(left) : '商品已失效或已下单，请返回重新选择';
  if (unpriced) throw new ShownError(unpriced);
  throw new UserActionNeeded(change => {
    change(now);
    return notice('商品价格或数量已更新，请核对后重新提交');
  });
}
