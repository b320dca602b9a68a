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
  // A slot covers the visible items where it jumps. So it doesn't jump where frames are often drawn: at rest
  // and exactly half-way.
  const farthest = (Math.floor(slots / 2) + 0.499) * width;
  const offsetAt = (position: number) => {
    const offset = slot * width - position;
    if (offset > farthest) return offset - ring;
    return offset < farthest - ring ? offset + ring : offset;
  };
  const jumpPosition = (slot * width + ring - farthest) % ring;
  const inputRange = [0, jumpPosition - 0.01, jumpPosition + 0.01, ring];
  return { inputRange, outputRange: inputRange.map(offsetAt) };
}
