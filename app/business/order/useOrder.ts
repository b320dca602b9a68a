import { useEach } from '../../core/frames/useEach';
import { useRecord } from '../../core/frames/useRecord';
import { routeOf } from './arrival';
import { earliestDay, feeQuestion } from './fee';
import { useKnownUser } from './knownUser';
import { changed, type Order, type OrderLine } from './order';
import { type RetailRule, retailPriceOf, retailRule } from './retail';
import type { OrderSpec } from './spec';
import { useDelivery } from './useDelivery';
import { useWays } from './useWays';

/** The order with the retail prices that stand in its form. */
const withPrices = <O extends Order>(order: O, rules: Record<string, RetailRule>): O => ({
  ...order,
  lines: order.lines.map(line => {
    const rule = rules[line.productId];
    return { ...line, rule, retailPrice: retailPriceOf(order.typedPrices[line.id], rule) };
  }),
});

/** An order's form: what is in it, and what the back ends say about that. */
export function useOrder<O extends Order>(spec: OrderSpec<O>, begun: O) {
  const { drawn, now, change: put } = useRecord(begun);
  const change = (changes: Partial<O>) => put(changed(now.current, changes));
  const changeAny = change as (changes: Partial<Order>) => void;
  const ways = useWays(spec, now, changeAny);

  const rebates = useEach(
    drawn.lines,
    ({ id }) => id,
    async line => spec.rebate?.(line),
  );
  const { endUser } = drawn.method ?? {};
  const retail = spec.retail?.(drawn);
  const rules = useEach<OrderLine, RetailRule>(
    retail ? drawn.lines : [],
    ({ productId }) => productId,
    ({ productId }) => retailRule(productId),
  );

  const chargeOf = (order: O) => spec.fee && feeQuestion(order, spec.fee);
  const delivery = useDelivery(spec.arrival && routeOf(drawn, spec.arrival), chargeOf(drawn));
  useKnownUser(endUser && !spec.userGiven ? drawn : undefined, drawn.chosen.store?.code, changeAny);

  return {
    order: withPrices(drawn, rules.answers),
    change,
    changeLine: (id: OrderLine['id'], changes: Partial<O['lines'][number]>) =>
      changeAny({
        lines: now.current.lines.map(line => (line.id === id ? { ...line, ...changes } : line)),
      }),
    retail: !!endUser && !!retail && retail,
    rebates: rebates.answers,
    delivery,
    askWays: ways.again,
    /** The order as it stands, once nothing is on its way that belongs to it. */
    async complete(): Promise<O> {
      await ways.complete();
      const told = await delivery.fee.settled();
      const known = now.current.method?.endUser ? await rules.complete() : rules.answers;
      const order = withPrices(now.current, known);
      // The form itself takes over the first day only when it is next drawn.
      const day = order.day || (chargeOf(order) ? earliestDay(told) : '');
      return { ...order, day };
    },
  };
}
