import type { RetailRule } from '../../api/records/orderForms';
import { isSame } from '../../components/screen/isSame';
import { useEachAnswer } from '../../core/frames/useEachAnswer';
import { useLatestState } from '../../core/frames/useLatestState';
import { prefetch } from '../../core/request/requestQueue';
import { arrivalRequest } from './arrival';
import { earliestDay, feeRequest } from './deliveryFee';
import { changedOrder, type Order, type OrderLine } from './order';
import { loadRetailRule, retailPriceOf } from './retail';
import type { OrderSpec } from './spec';
import { useDeliveryInfo } from './useDeliveryInfo';
import { useDeliveryMethods } from './useDeliveryMethods';
import { useKnownUser } from './useKnownUser';

/** Adds the retail prices. Orders to warehouses state them, too, although the form doesn't show them. */
const withPrices = <O extends Order>(order: O, rules: Record<string, RetailRule>): O => ({
  ...order,
  lines: order.lines.map(line => {
    const rule = rules[line.productId];
    return { ...line, rule, retailPrice: retailPriceOf(order.typedPrices[line.id], rule) };
  }),
});

/**
 * Holds the order of a form, and loads what depends on it: delivery methods, dates, fees, rebates
 * and retail prices.
 */
export function useOrder<O extends Order>(spec: OrderSpec<O>, initialOrder: O) {
  const { state: rendered, latest, change: update } = useLatestState(initialOrder);
  const change = (changes: Partial<O>) => update(changedOrder(latest.current, changes));
  const changeAny = change as (changes: Partial<Order>) => void;
  const deliveryMethods = useDeliveryMethods(spec, latest, changeAny);

  const { lines, chosen, method } = rendered;
  const retail = spec.retail?.(rendered);
  const rules = useEachAnswer<OrderLine, RetailRule>(
    retail ? lines : [],
    ({ productId }) => productId,
    ({ productId }) => loadRetailRule(productId),
    prefetch,
  );
  // Rebates differ by organisation.
  const rebateKey = ({ id }: OrderLine) => `${id} ${chosen.organisation?.key ?? ''}`;
  const rebates = useEachAnswer(lines, rebateKey, async line => spec.rebate?.(line));
  const productIds = lines.map(({ productId }) => productId).join();
  const lineInfo = useEachAnswer(
    spec.loadLineInfo ? [lines] : [],
    () => productIds,
    async orderLines => spec.loadLineInfo?.(orderLines),
  ).answers[productIds];

  const feeRequestOf = (order: O) => spec.fee && feeRequest(order, spec.fee);
  const delivery = useDeliveryInfo(
    spec.arrival && arrivalRequest(rendered, spec.arrival),
    feeRequestOf(rendered),
  );
  const userLookUp = useKnownUser(
    method?.endUser && !spec.userGiven ? rendered : undefined,
    chosen.store?.code,
    changeAny,
  );

  return {
    order: withPrices(
      { ...rendered, lines: lines.map((line, index) => ({ ...line, ...lineInfo?.[index] })) },
      rules.answers,
    ),
    change,
    changeLine: (id: OrderLine['id'], changes: Partial<O['lines'][number]>) =>
      changeAny({
        lines: latest.current.lines.map(line => (line.id === id ? { ...line, ...changes } : line)),
      }),
    retail: !!method?.endUser && !!retail && retail,
    rebateOf: (line: OrderLine) => rebates.answers[rebateKey(line)],
    delivery,
    reloadMethods: deliveryMethods.reload,
    /** Waits for all answers that the order depends on, then returns the checked order. */
    async complete(runChecks: (order: O) => Promise<O>): Promise<O> {
      const orderBefore = withPrices(latest.current, rules.answers);
      // The checks start at once, because late answers seldom change the order. If one does, they
      // run again.
      const checking = runChecks(orderBefore);
      checking.catch(() => {});
      await Promise.all([deliveryMethods.complete(), userLookUp.current]);
      const [fee, currentRules] = await Promise.all([
        delivery.fee.settled(),
        latest.current.method?.endUser ? rules.complete() : rules.answers,
      ]);
      const orderAfter = withPrices(latest.current, currentRules);
      // The form may have set the first possible day meanwhile. That needs no other checks.
      const { day } = orderAfter;
      const isChecked = isSame({ ...orderBefore, day }, orderAfter);
      const order = { ...(await (isChecked ? checking : runChecks(orderAfter))), day };
      // The form sets the first possible day only when it renders next.
      const firstDay = feeRequestOf(order) ? earliestDay(fee) : '';
      return order.day < firstDay ? { ...order, day: firstDay } : order;
    },
  };
}
