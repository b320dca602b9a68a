export interface TickItem {
  id?: string | number;
  name: string;
  /** Ticked when 1, true, or the text of either. */
  isCheck?: unknown;
  /** Can't be ticked here. */
  isNotCanSelect?: unknown;
}

const everything = '全部';

export const isTicked = ({ isCheck }: TickItem) => ['1', 'true'].includes(String(isCheck));

/**
 * The list after a tap on one of its items. "全部" ticks or unticks all; standing first, it is ticked
 * exactly while all the others are.
 */
export function toggled<T extends TickItem>(list: T[], tapped: T): T[] {
  const isCheck = !isTicked(tapped);
  const changed = list.map(item =>
    item === tapped || tapped.name === everything ? { ...item, isCheck } : item,
  );
  const [first, ...others] = changed;
  if (first?.name !== everything) return changed;
  return [{ ...first, isCheck: others.every(isTicked) }, ...others];
}
