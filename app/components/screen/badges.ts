/** The badges of products in display order, with their codes in the catalogue. */
const codes = { 免运费: '15691143850', 翎澈: '15691143849', 专供: '14182273113' };

export type GoodsBadge = keyof typeof codes;

const badgeOrder = Object.keys(codes) as GoodsBadge[];

/** The badges whose codes are in the label text of a product. Others than `allowedBadges` are left out. */
export const badgesOf = (
  productLabel: string | null | undefined,
  allowedBadges = badgeOrder,
): GoodsBadge[] =>
  badgeOrder.filter(
    badge => allowedBadges.includes(badge) && `${productLabel}`.includes(codes[badge]),
  );

export const sortedBadges = (
  badges: (GoodsBadge | false | null | undefined | 0 | '')[],
): GoodsBadge[] => badgeOrder.filter(badge => badges.includes(badge));
