/** With fewer slots, there would be gaps beside the visible item. */
const minSlots = 5;

export const slotsFor = (items: number) =>
  items >= minSlots ? items : items * Math.ceil(minSlots / items);

/** The index of the visible item after this number of steps. */
export const itemAt = (steps: number, items: number) => ((steps % items) + items) % items;

/**
 * An interpolation from the carousel's position to a slot's offset. The slots form a ring, so each slot jumps
 * from one end to the other while it isn't visible.
 */
export function slotOffsets(slot: number, slots: number, width: number) {
  const ring = slots * width;
  const offsetAt = (position: number) => {
    const offset = slot * width - position;
    if (offset > ring / 2) return offset - ring;
    return offset < -ring / 2 ? offset + ring : offset;
  };
  const jumpPosition = (slot * width + ring / 2) % ring;
  const inputRange = [0, jumpPosition - 0.01, jumpPosition + 0.01, ring].filter(
    (position, index, positions) =>
      position >= 0 && position <= ring && position !== positions[index - 1],
  );
  return { inputRange, outputRange: inputRange.map(offsetAt) };
}
