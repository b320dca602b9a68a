/** The marks that the catalogue puts on products, in the order in which they always stand. */
const marks = { 免运费: '15691143850', 翎澈: '15691143849', 专供: '14182273113' };

export type Badge = keyof typeof marks;

const order = Object.keys(marks) as Badge[];

/** The badges that a product's label text asks for, as far as a page shows them. */
export const badgesOf = (productLabel: string | null | undefined, which = order): Badge[] =>
  order.filter(badge => which.includes(badge) && `${productLabel}`.includes(marks[badge]));

export const inOrder = (badges: (Badge | false | null | undefined | 0 | '')[]): Badge[] =>
  order.filter(badge => badges.includes(badge));
