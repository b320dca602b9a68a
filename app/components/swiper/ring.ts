/** The fewest slots with which the items on both sides of the one in view never run out. */
const fewest = 5;

export const slotsFor = (items: number) =>
  items >= fewest ? items : items * Math.ceil(fewest / items);

/** The item that stands in view after so many steps in either direction. */
export const itemAt = (steps: number, items: number) => ((steps % items) + items) % items;

/**
 * Where a slot stands for every position on the ring: always the shorter way round from the middle.
 * Its leap from one end to the other happens out of sight.
 */
export function course(slot: number, slots: number, width: number) {
  const ring = slots * width;
  const at = (position: number) => {
    const offset = slot * width - position;
    if (offset > ring / 2) return offset - ring;
    return offset < -ring / 2 ? offset + ring : offset;
  };
  const leap = (slot * width + ring / 2) % ring;
  const inputRange = [0, leap - 0.01, leap + 0.01, ring].filter(
    (position, index, all) => position >= 0 && position <= ring && position !== all[index - 1],
  );
  return { inputRange, outputRange: inputRange.map(at) };
}
