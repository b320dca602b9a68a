import type { RetailRule } from '../../api/records/orderForms';
import { isSame } from '../../components/screen/isSame';
import { useEach } from '../../core/frames/useEach';
import { useRecord } from '../../core/frames/useRecord';
import { prefetch } from '../../core/request/requestQueue';
import { routeOf } from './arrival';
import { earliestDay, feeQuestion } from './fee';
import { useKnownUser } from './knownUser';
import { changedOrder, type Order, type OrderLine } from './order';
import { retailPriceOf, retailRule } from './retail';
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
  const change = (changes: Partial<O>) => put(changedOrder(now.current, changes));
  const changeAny = change as (changes: Partial<Order>) => void;
  const ways = useWays(spec, now, changeAny);

  const { lines, chosen, method } = drawn;
  const retail = spec.retail?.(drawn);
  const rules = useEach<OrderLine, RetailRule>(
    retail ? lines : [],
    ({ productId }) => productId,
    ({ productId }) => retailRule(productId),
    prefetch,
  );
  // Each organisation pays rebates of its own.
  const rebateKey = ({ id }: OrderLine) => `${id} ${chosen.organisation?.key ?? ''}`;
  const rebates = useEach(lines, rebateKey, async line => spec.rebate?.(line));
  const productIds = lines.map(({ productId }) => productId).join();
  const told = useEach(
    spec.aside ? [lines] : [],
    () => productIds,
    async all => spec.aside?.(all),
  ).answers[productIds];

  const chargeOf = (order: O) => spec.fee && feeQuestion(order, spec.fee);
  const delivery = useDelivery(spec.arrival && routeOf(drawn, spec.arrival), chargeOf(drawn));
  useKnownUser(
    method?.endUser && !spec.userGiven ? drawn : undefined,
    chosen.store?.code,
    changeAny,
  );

  return {
    order: withPrices(
      { ...drawn, lines: lines.map((line, at) => ({ ...line, ...told?.[at] })) },
      rules.answers,
    ),
    change,
    changeLine: (id: OrderLine['id'], changes: Partial<O['lines'][number]>) =>
      changeAny({
        lines: now.current.lines.map(line => (line.id === id ? { ...line, ...changes } : line)),
      }),
    retail: !!method?.endUser && !!retail && retail,
    rebateOf: (line: OrderLine) => rebates.answers[rebateKey(line)],
    delivery,
    askWays: ways.again,
    /** The checked order, once all answers that it waits for have come. */
    async complete(pass: (order: O) => Promise<O>): Promise<O> {
      const before = withPrices(now.current, rules.answers);
      // Late answers seldom change the order: the checks start at once, and run again if one did.
      const passing = pass(before);
      passing.catch(() => {});
      await ways.complete();
      const [fee, known] = await Promise.all([
        delivery.fee.settled(),
        now.current.method?.endUser ? rules.complete() : rules.answers,
      ]);
      const after = withPrices(now.current, known);
      const order = await (isSame(after, before) ? passing : pass(after));
      // The form itself takes over the first day only when it is next drawn.
      const first = chargeOf(order) ? earliestDay(fee) : '';
      return order.day < first ? { ...order, day: first } : order;
    },
  };
}
