import dayjs from 'dayjs';
import { day, phaseOf, timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Customer } from './accounts';
import { activityLineOf, activityPrice, checkPackages, type WantedProduct } from './activities';
import type { Order } from './orders';
import { toCents } from './prices';

/** A dealer's claim to some pieces of an activity's product, with or without a deposit. */
export interface Participation {
  id: number;
  /** The number that all claims of one submission share. */
  code: string;
  customerId: number;
  /** The agent; undefined if the goods come from the maker. */
  sellerId?: number;
  lineId: number;
  quantity: number;
  /** The number of pieces that were ordered already. */
  ordered: number;
  created: string;
  /** The deadline for the deposit, and when it was paid; undefined if there is no deposit. */
  due?: string;
  paid?: string;
}

declare module './' {
  interface World {
    participations: Participation[];
  }
}

/** The hours within which a deposit must be paid. */
const paymentHours = 24;

/** The last moment for ordering claimed products: 20 days after the activity. */
export const orderableUntil = (world: World, { lineId }: Participation) =>
  `${day(dayjs(activityLineOf(world, lineId).activity.until).add(20, 'day'))} 23:59:59`;

export const isUnpaid = ({ due, paid }: Participation) => !!due && !paid;

/** The number of claimed pieces that can still be ordered. */
export const unorderedPieces = ({ quantity, ordered }: Participation) => quantity - ordered;

/** A claim whose deposit wasn't paid in time is lost. */
const isLost = (world: World, claim: Participation) =>
  isUnpaid(claim) && `${claim.due}` < timeIn(world);

/** The number of claimed pieces of an activity's product, by all dealers or by one. */
export function claimedPieces(world: World, lineId: number, customerId?: number) {
  const claims = world.participations.filter(
    claim =>
      claim.lineId === lineId &&
      !isLost(world, claim) &&
      (!customerId || claim.customerId === customerId),
  );
  const claimedQuantity = claims.reduce((sum, { quantity }) => sum + quantity, 0);
  return customerId
    ? claimedQuantity
    : activityLineOf(world, lineId).line.takenByOthers + claimedQuantity;
}

const depositOf = (world: World, { lineId, quantity }: Participation) =>
  activityLineOf(world, lineId).line.deposit * quantity;

/** Creates a dealer's claims for products of an activity, without saving them. */
export function createClaims(
  world: World,
  customerId: number,
  products: WantedProduct[],
  sellerId?: number,
): Participation[] {
  const { activity } = activityLineOf(world, products[0]?.id);
  if (phaseOf(activity) !== 'running') refuse('活动未开始或已结束');
  checkPackages(activity, products);
  const code = `HD${world.nextId()}`;
  const claims = products
    .filter(({ quantity }) => quantity > 0)
    .map(({ id, quantity }): Participation => {
      const { line } = activityLineOf(world, id);
      if (claimedPieces(world, line.id) + quantity > line.maxPieces) refuse('活动商品已抢完');
      return {
        id: world.nextId(),
        code,
        customerId,
        sellerId,
        lineId: line.id,
        quantity,
        ordered: 0,
        created: timeIn(world),
        ...(line.deposit && { due: timeIn(world, paymentHours) }),
      };
    });
  if (!claims.length) refuse('请选择商品');
  return claims;
}

/** Creates a dealer's claims, and saves them. */
export function claimProducts(...args: Parameters<typeof createClaims>): Participation[] {
  const claims = createClaims(...args);
  args[0].participations.unshift(...claims);
  return claims;
}

/** Finds a dealer's claims by their ids, or by the numbers that several claims share. */
export const claimsOf = (world: World, customerId: number, keys: unknown): Participation[] =>
  `${keys ?? ''}`.split(',').flatMap(key => {
    const claims = world.participations.filter(
      claim => claim.customerId === customerId && [`${claim.id}`, claim.code].includes(key),
    );
    return claims.length ? claims : refuse('参与记录不存在');
  });

export const depositsOf = (world: World, claims: Participation[]) =>
  toCents(claims.reduce((sum, claim) => sum + depositOf(world, claim), 0));

export function payDeposits(world: World, claims: Participation[]) {
  if (claims.some(claim => isLost(world, claim))) refuse('订单超时未支付');
  for (const claim of claims) claim.paid ??= timeIn(world);
}

/** Adds to the ordered pieces of claims. Negative quantities are for cancelled orders. */
export function countOrdered(
  world: World,
  claims: Participation[],
  pieces: { productId: unknown; quantity: number }[],
) {
  for (const { productId, quantity } of pieces) {
    const claim = claims.find(
      ({ lineId }) => `${activityLineOf(world, lineId).line.productId}` === `${productId}`,
    );
    if (claim) claim.ordered += quantity;
  }
}

/** Runs a decision about an order. Claimed pieces that it cancels can be ordered again. */
export function decideClaimedOrder(world: World, order: Order, decide: () => void) {
  const quantitiesLeft = () =>
    order.lines.map(line => (order.done.rejected ? 0 : line.quantity - line.cancelled));
  const before = quantitiesLeft();
  decide();
  const after = quantitiesLeft();
  const claims = world.participations.filter(
    claim =>
      claim.customerId === order.customerId && claim.code === order.activity?.userActivityCode,
  );
  const changes = order.lines.map(({ productId }, index) => ({
    productId,
    quantity: (after[index] ?? 0) - (before[index] ?? 0),
  }));
  countOrdered(world, claims, changes);
}

/** Returns the price of a product that a dealer has claimed under this number. */
export const claimedPrice =
  (world: World, customer: Customer, code: string) =>
  ({ productId }: { productId: number }) => {
    const lines = world.participations
      .filter(claim => claim.code === code && claim.customerId === customer.id)
      .map(({ lineId }) => activityLineOf(world, lineId).line);
    const line = lines.find(line => line.productId === productId) ?? refuse('参与记录不存在');
    return activityPrice(world, customer, line);
  };

/** Refuses orders with more pieces than are left of the claim. */
export function checkClaim(
  world: World,
  customerId: number,
  code: string,
  lines: { productId: number; quantity: number }[],
) {
  const dealerClaims = world.participations.filter(
    claim => claim.code === code && claim.customerId === customerId,
  );
  for (const { productId, quantity } of lines) {
    const claims = dealerClaims.filter(
      ({ lineId }) => activityLineOf(world, lineId).line.productId === productId,
    );
    if (quantity > claims.reduce((sum, claim) => sum + unorderedPieces(claim), 0))
      refuse('超出可转单数量');
  }
}

/** Returns a function that creates a dealer's claims for the first products of an activity. */
function seedClaims(world: World, customerId: number, activityId: number, quantities: number[]) {
  const { lines = [] } = world.activities.find(({ id }) => id === activityId) ?? {};
  return (hours: number, overrides: { paid?: boolean; ordered?: number } = {}): Participation[] => {
    const code = `HD${world.nextId()}`;
    return quantities.flatMap((quantity, index) => {
      const line = lines[index];
      if (!line || !quantity) return [];
      return [
        {
          id: world.nextId(),
          code,
          customerId,
          lineId: line.id,
          quantity,
          ordered: overrides.ordered ?? 0,
          created: timeIn(world, -hours),
          ...(line.deposit && { due: timeIn(world, paymentHours - hours) }),
          ...(overrides.paid && { paid: timeIn(world, 1 - hours) }),
        },
      ];
    });
  };
}

addToWorld('participations', world => {
  const claimsFor = (activityId: number, ...quantities: number[]) =>
    seedClaims(world, 501, activityId, quantities);
  return [
    ...claimsFor(6007, 2, 2)(2),
    ...claimsFor(6002, 4)(4),
    ...claimsFor(6002, 0, 6)(20, { paid: true }),
    ...claimsFor(6002, 0, 0, 3)(30),
    ...claimsFor(6006, 2, 1, 0, 0, 0, 2, 2)(34, { paid: true, ordered: 1 }),
    ...claimsFor(6001, 3)(40, { ordered: 3 }),
    ...claimsFor(6010, 5)(24 * 45, { paid: true }),
    ...seedClaims(world, 503, 6002, [0, 2])(6, { paid: true }),
    ...seedClaims(world, 503, 6007, [4, 4])(28, { paid: true, ordered: 2 }),
  ];
});
