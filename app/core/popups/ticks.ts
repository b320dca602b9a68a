export interface TickItem {
  id?: string | number;
  name: string;
  /** Ticked if 1 or true, also as a text. */
  isCheck?: unknown;
  /** Can't be ticked here. */
  isNotCanSelect?: unknown;
}

const allName = '全部';

export const isTicked = ({ isCheck }: TickItem) => ['1', 'true'].includes(String(isCheck));

/**
 * The list after a tap on one of its items. "全部" ticks or unticks all. If it is the first item, it is
 * ticked as long as all others are.
 */
export function toggleItem<T extends TickItem>(list: T[], tappedItem: T): T[] {
  const isCheck = !isTicked(tappedItem);
  const changed = list.map(item =>
    item === tappedItem || tappedItem.name === allName ? { ...item, isCheck } : item,
  );
  const [first, ...others] = changed;
  if (first?.name !== allName) return changed;
  return [{ ...first, isCheck: others.every(isTicked) }, ...others];
}
