/*
 * Puts the cart page together from the hooks for its data, its ticks and its actions. The same
 * ticks serve two modes: in ordering they are limited to lines that can be ordered, in editing
 * they mark lines to delete. The mode also decides which bar stands below the list.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Detail, EmptyData, AtomicStyles as s, useTicks } from '../../../ComponentLibrary';
import { DeleteBar, OrderBar, TopBar } from './bars';
import { CartLines } from './CartLines';
import { canOrder } from './lines';
import { useCart } from './useCart';
import { useCartActions } from './useCartActions';

interface Props {
  /** After a sign-in on this page, only the first group is shown. */
  firstGroupOnly: boolean;
}

export function CartPage({ firstGroupOnly }: Props) {
  const cart = useCart(firstGroupOnly);
  const { allGroups, filter, groups, lines } = cart;
  const [isEditing, setIsEditing] = useState(false);
  // Without canTick no rule limits the ticks, so that lines that can't be ordered can still be
  // deleted.
  const ticks = useTicks(lines, { canTick: isEditing ? undefined : canOrder });
  const { onLine, remove, order } = useCartActions(cart, ticks, isEditing);
  // Worked out from the current lines on each render, so the totals and the deletion use the lines
  // as they are now.
  const tickedLines = lines.filter(ticks.has);

  function toggleEditing() {
    // Deleting a ticked group deletes all of its lines, so those that can't be ordered are ticked, too.
    if (isEditing) ticks.clear();
    else ticks.add(groups.filter(group => ticks.allOf(group.lines)).flatMap(group => group.lines));
    setIsEditing(!isEditing);
  }

  const content = () => (
    <>
      <CartLines cart={cart} ticks={ticks} actions={onLine} />
      {isEditing ? (
        <DeleteBar ticks={ticks} onDelete={() => remove(tickedLines)} />
      ) : (
        <OrderBar ticks={ticks} lines={tickedLines} onOrder={order} />
      )}
    </>
  );
  // The top bar depends on all groups, not on the lines shown: if the filter leaves no lines, the
  // buyer can still change it.
  const page = () => (
    <>
      {allGroups.length > 0 && (
        <TopBar
          filter={filter}
          onFilter={() => void cart.chooseGroups()}
          editing={isEditing}
          onEdit={toggleEditing}
        />
      )}
      <View style={s.uf1}>
        {lines.length ? content() : <EmptyData type="空购物车" style={[s.w100, s.h100]} />}
      </View>
    </>
  );
  // Loading is given ticks.clear, so that it can drop the ticks along with the lines they belong
  // to.
  return <Detail ref={cart.frame} getData={show => cart.load(show, ticks.clear)} render={page} />;
}
