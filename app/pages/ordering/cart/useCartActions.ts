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

export function useCartActions(cart: Cart, ticks: Ticks<CartRow>, isEditing: boolean) {
  /** Policies that are neither accepted nor refused yet. */
  const pendingPolicies = useRef(new Set<Promise<void>>()).current;

  function choosePolicy(choice: Promise<void>) {
    pendingPolicies.add(choice);
    return choice.finally(() => pendingPolicies.delete(choice));
  }

  function setPolicy(line: CartRow, policy?: PricePolicy, index?: number) {
    if (policy && line.quantity > Number(policy.canQuantity)) return Toast.fail(tooMany);
    cart.changeLine(line.id, policyOfLine(policy, index));
  }

  function setQuantity(line: CartRow, quantity: number) {
    if (line.policy && quantity > Number(line.canQuantity)) {
      Toast.fail(tooMany);
      cart.changeLine(line.id, policyOfLine());
    }
    cart.quantities.change(line, quantity);
  }

  const remove = (lines: CartRow[]) =>
    perform(
      { label: '删除', confirm: '确认删除', send: removeLines, done: '删除成功' },
      lines,
      () => {
        if (isEditing) cart.showAllGroups();
        return cart.reload();
      },
    );

  async function order() {
    await Promise.all([cart.quantities.saved(), ...pendingPolicies]);
    const { route, params } = checkout(cart.latestGroups(), ticks.has);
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
