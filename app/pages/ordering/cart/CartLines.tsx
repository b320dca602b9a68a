/*
 * Shows the cart's groups in one virtualised list. The groups are flattened into rows, so that a
 * head and its lines are siblings, and each row is drawn as a GroupHead or a LineCard, depending
 * on whether it has a line.
 */
import { FlatList } from 'react-native';
import type { Ticks } from '../../../components/screen/useTicks';
import { GroupHead } from './GroupHead';
import { type LineActions, LineCard } from './LineCard';
import type { CartRow, CartSection } from './records';
import type { Cart } from './useCart';

/** One row of the list: the head of a group, or one of its lines. Only rows near the window are rendered. */
interface Row {
  group: CartSection;
  /**
   * Missing on the row of a head; renderItem chooses the component by this.
   */
  line?: CartRow;
}

interface Props {
  cart: Cart;
  ticks: Ticks<CartRow>;
  actions: LineActions;
}

export function CartLines({ cart, ticks, actions }: Props) {
  // Each group gives its head and then its lines, so groups of 2 and 1 lines make 5 rows. The line
  // objects are passed on uncopied, which the identity check for isLast needs.
  const rows = cart.groups.flatMap((group): Row[] => [
    { group },
    ...group.lines.map(line => ({ group, line })),
  ]);
  return (
    <FlatList
      data={rows}
      keyExtractor={({ group, line }) => `${group.code} ${line?.id ?? ''}`}
      keyboardShouldPersistTaps="handled"
      renderItem={({ item: { group, line } }) =>
        line ? (
          <LineCard
            line={line}
            policies={group.policies[line.productId]}
            rebate={cart.rebates[line.id]}
            ticked={ticks.has(line)}
            tickable={ticks.canTick(line)}
            isLast={line === group.lines.at(-1)}
            actions={actions}
          />
        ) : (
          <GroupHead group={group} ticks={ticks} />
        )
      }
    />
  );
}
