import { refuse } from '../kit';
import type { World } from './';
import { move, type Pieces, taken } from './stock';

interface Regraded extends Pieces {
  /** The grade that the pieces get. */
  becomes?: string;
}

/** The same pieces in the same warehouse, of another grade. */
export function regrade(world: World, customerId: number, items: Regraded[]) {
  if (!items.length) refuse('请选择商品');
  for (const { quantity, becomes, invStatusId } of items) {
    if (!(quantity > 0)) refuse('调拨数量不正确');
    if (!becomes || becomes === invStatusId) refuse('请选择其他库存状态');
  }
  const documentNum = `TZ${world.nextId()}`;
  const after = items.map(({ becomes, ...pieces }) => ({ ...pieces, invStatusId: becomes }));
  move(world, customerId, [...items.map(taken), ...after], {
    ...{ transactionType: '状态调整', stvNum: documentNum },
  });
  return documentNum;
}
