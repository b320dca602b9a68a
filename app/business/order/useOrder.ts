import { useEffect } from 'react';
import { useAnswer } from '../../core/frames/useAnswer';
import { useEach } from '../../core/frames/useEach';
import { useRecord } from '../../core/frames/useRecord';
import { askArrival, routeOf } from './arrival';
import { askFee, earliestDay, feeQuestion } from './fee';
import { isMobile, knownUser, withKnownUser } from './knownUser';
import { changed, type Order, type OrderLine } from './order';
import { type RetailRule, retailPriceOf, retailRule } from './retail';
import type { OrderSpec } from './spec';

/** The order with the retail prices that stand in its form. */
const withPrices = <O extends Order>(order: O, rules: Record<string, RetailRule>): O => ({
  ...order,
  lines: order.lines.map(line => {
    const rule = rules[line.productId];
    return { ...line, rule, retailPrice: retailPriceOf(order.typedPrices[line.id], rule) };
  }),
});

const asKey = (question?: object) => question && JSON.stringify(question);

/** Whoever the store knows by the number is filled in, but never over what was typed meanwhile. */
function useKnownUser(
  wanted: boolean,
  { phone, chosen }: Order,
  latest: () => Order,
  change: (changes: Partial<Order>) => void,
) {
  const asked = wanted && isMobile(phone) ? `${phone} ${chosen.store?.code}` : '';
  useEffect(() => {
    if (!asked) return;
    const before = latest();
    let current = true;
    knownUser(phone, chosen.store?.code).then(
      user => current && change(withKnownUser(latest(), before, user)),
      // The dealer knows the customer too.
      () => {},
    );
    return () => {
      current = false;
    };
  }, [asked]);
}

/** An order's form: what is in it, and what the back ends say about that. */
export function useOrder<O extends Order>(spec: OrderSpec<O>, begun: O) {
  const { drawn, now, change: put } = useRecord(begun);
  const change = (changes: Partial<O>) => put(changed(now.current, changes));

  const rebates = useEach(
    drawn.lines,
    ({ id }) => id,
    async line => spec.rebate?.(line),
  );
  const retail = spec.retail?.(drawn);
  const rules = useEach<OrderLine, RetailRule>(
    retail ? drawn.lines : [],
    ({ productId }) => productId,
    ({ productId }) => retailRule(productId),
  );

  const route = spec.arrival && routeOf(drawn, spec.arrival);
  const arrival = useAnswer(asKey(route), () => askArrival(route));
  const chargeOf = (order: O) => spec.fee && feeQuestion(order, spec.fee);
  const charge = chargeOf(drawn);
  const fee = useAnswer(asKey(charge), () => askFee(charge));
  useKnownUser(
    !spec.userGiven && !!drawn.method?.endUser,
    drawn,
    () => now.current,
    change as (changes: Partial<Order>) => void,
  );

  return {
    order: withPrices(drawn, rules.answers),
    change,
    retail: !!drawn.method?.endUser && !!retail && retail,
    rebates: rebates.answers,
    arrival: arrival.value,
    /** Its delivery is charged by itself. */
    charged: !!charge,
    fee,
    /** The order as it stands, once nothing is on its way that belongs to it. */
    async complete(): Promise<O> {
      const told = await fee.settled();
      const known = now.current.method?.endUser ? await rules.complete() : rules.answers;
      const order = withPrices(now.current, known);
      // The form itself takes over the first day only when it is next drawn.
      const day = order.day || (chargeOf(order) ? earliestDay(told) : '');
      return { ...order, day };
    },
  };
}
