import { useRef } from 'react';
import type { PricePolicy } from '../../../api/records/products';
import { policyOfLine } from '../../../business/goods/policies';
import { NavigationService, perform, Toast } from '../../../ComponentLibrary';
import type { Ticks } from '../../../components/screen/useTicks';
import { useStableHandlers } from '../../../core/frames/useStableHandlers';
import { removeLines } from './actions';
import { checkout } from './checkout';
import type { LineActions } from './LineCard';
import type { CartRow } from './records';
import type { Cart } from './useCart';

const tooMany = '超出政策可购买数量';

/** What can be done with the cart's lines: with each by itself, and with those that are ticked. */
export function useCartActions(cart: Cart, ticks: Ticks<CartRow>, editing: boolean) {
  /** Policies that are neither chosen nor refused yet. */
  const choosing = useRef(new Set<Promise<void>>()).current;

  function choosePolicy(choice: Promise<void>) {
    choosing.add(choice);
    return choice.finally(() => choosing.delete(choice));
  }

  function setPolicy(line: CartRow, policy?: PricePolicy, place?: number) {
    if (policy && line.quantity > Number(policy.canQuantity)) return Toast.fail(tooMany);
    cart.changeLine(line.id, policyOfLine(policy, place));
  }

  function setQuantity(line: CartRow, quantity: number) {
    if (line.policy && quantity > Number(line.canQuantity)) {
      Toast.fail(tooMany);
      cart.changeLine(line.id, policyOfLine());
    }
    cart.quantities.change(line, quantity);
  }

  const remove = (some: CartRow[]) =>
    perform(
      { label: '删除', confirm: '确认删除', send: removeLines, done: '删除成功' },
      some,
      () => {
        if (editing) cart.showAllGroups();
        return cart.reload();
      },
    );

  async function order() {
    await Promise.all([cart.quantities.saved(), ...choosing]);
    const { route, params } = checkout(cart.newest(), ticks.has);
    NavigationService.navigate(route, params);
  }

  const onLine: LineActions = useStableHandlers({
    tick: ticks.toggle,
    setQuantity,
    setPolicy,
    choosePolicy,
    remove,
  });
  return { onLine, remove, order };
}
