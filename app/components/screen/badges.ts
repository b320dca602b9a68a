/** The marks that the catalogue puts on products, in the order in which they always stand. */
const marks = { 免运费: '15691143850', 翎澈: '15691143849', 专供: '14182273113' };

export type GoodsBadge = keyof typeof marks;

const order = Object.keys(marks) as GoodsBadge[];

/** The badges that a product's label text asks for, as far as a page shows them. */
export const badgesOf = (productLabel: string | null | undefined, which = order): GoodsBadge[] =>
  order.filter(badge => which.includes(badge) && `${productLabel}`.includes(marks[badge]));

export const sortedBadges = (
  badges: (GoodsBadge | false | null | undefined | 0 | '')[],
): GoodsBadge[] => order.filter(badge => badges.includes(badge));
