import dayjs from 'dayjs';
import { day, phaseOf, time } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import type { Customer } from './accounts';
import { activityPrice, checkTogether, inActivity, type Wanted } from './activities';
import type { Order } from './orders';
import { toCents } from './trade';

/** A dealer's claim to some pieces of an activity's product, with or without a deposit. */
export interface Participation {
  id: number;
  /** The same for all claims that were made together. */
  code: string;
  customerId: number;
  /** The agent; missing if the goods come from the maker. */
  sellerId?: number;
  lineId: number;
  quantity: number;
  /** How many of them were ordered. */
  ordered: number;
  created: string;
  /** The deadline for its deposit, and when it was paid; some need none. */
  due?: string;
  paid?: string;
}

declare module './' {
  interface World {
    participations: Participation[];
  }
}

/** Hours in which a deposit can be paid. */
const payable = 24;

/** Claims can be ordered until some days after the activity. */
export const orderableUntil = (world: World, { lineId }: Participation) =>
  `${day(dayjs(inActivity(world, lineId).activity.until).add(20, 'day'))} 23:59:59`;

export const isUnpaid = ({ due, paid }: Participation) => !!due && !paid;

/** How many of it can still be ordered. */
export const leftOf = ({ quantity, ordered }: Participation) => quantity - ordered;

/** A claim whose deposit wasn't paid in time is lost. */
const isLost = (world: World, claim: Participation) =>
  isUnpaid(claim) && `${claim.due}` < time(world);

/** How many pieces of an activity's product are claimed: by all dealers, or by one. */
export function takenOf(world: World, lineId: number, customerId?: number) {
  const claims = world.participations.filter(
    claim =>
      claim.lineId === lineId &&
      !isLost(world, claim) &&
      (!customerId || claim.customerId === customerId),
  );
  const own = claims.reduce((sum, { quantity }) => sum + quantity, 0);
  return customerId ? own : inActivity(world, lineId).line.gone + own;
}

const depositOf = (world: World, { lineId, quantity }: Participation) =>
  inActivity(world, lineId).line.deposit * quantity;

/** The claims that a dealer would make for these products, all under one number. */
export function claimFor(
  world: World,
  customerId: number,
  wanted: Wanted[],
  sellerId?: number,
): Participation[] {
  const { activity } = inActivity(world, wanted[0]?.id);
  if (phaseOf(activity) !== 'running') refuse('活动未开始或已结束');
  checkTogether(activity, wanted);
  const code = `HD${world.nextId()}`;
  const taken = wanted
    .filter(({ quantity }) => quantity > 0)
    .map(({ id, quantity }): Participation => {
      const { line } = inActivity(world, id);
      if (takenOf(world, line.id) + quantity > line.most) refuse('活动商品已抢完');
      return {
        id: world.nextId(),
        code,
        customerId,
        sellerId,
        lineId: line.id,
        quantity,
        ordered: 0,
        created: time(world),
        ...(line.deposit && { due: time(world, payable) }),
      };
    });
  if (!taken.length) refuse('请选择商品');
  return taken;
}

/** Claims pieces of an activity's products for a dealer. */
export function takePart(...asked: Parameters<typeof claimFor>): Participation[] {
  const taken = claimFor(...asked);
  asked[0].participations.unshift(...taken);
  return taken;
}

/** A dealer's claims by their own ids, or by the numbers under which some were made together. */
export const claimsOf = (world: World, customerId: number, keys: unknown): Participation[] =>
  `${keys ?? ''}`.split(',').flatMap(key => {
    const found = world.participations.filter(
      claim => claim.customerId === customerId && [`${claim.id}`, claim.code].includes(key),
    );
    return found.length ? found : refuse('参与记录不存在');
  });

export const depositsOf = (world: World, claims: Participation[]) =>
  toCents(claims.reduce((sum, claim) => sum + depositOf(world, claim), 0));

export function payDeposits(world: World, claims: Participation[]) {
  if (claims.some(claim => isLost(world, claim))) refuse('订单超时未支付');
  for (const claim of claims) claim.paid ??= time(world);
}

/** Notes that claimed pieces were ordered, or (a quantity below 0) that their order was cancelled. */
export function noteOrdered(
  world: World,
  claims: Participation[],
  pieces: { productId: unknown; quantity: number }[],
) {
  for (const { productId, quantity } of pieces) {
    const found = claims.find(
      ({ lineId }) => `${inActivity(world, lineId).line.productId}` === `${productId}`,
    );
    if (found) found.ordered += quantity;
  }
}

/** Decides on an order. Pieces that this cancels can be ordered again under the claim. */
export function decideOn(world: World, order: Order, decide: () => void) {
  const left = () =>
    order.lines.map(line => (order.done.rejected ? 0 : line.quantity - line.cancelled));
  const before = left();
  decide();
  const after = left();
  const claims = world.participations.filter(
    claim =>
      claim.customerId === order.customerId && claim.code === order.activity?.userActivityCode,
  );
  const changes = order.lines.map(({ productId }, at) => ({
    productId,
    quantity: (after[at] ?? 0) - (before[at] ?? 0),
  }));
  noteOrdered(world, claims, changes);
}

/** The prices of the products that a dealer has claimed under a number. */
export const claimedPrice =
  (world: World, customer: Customer, code: string) =>
  ({ productId }: { productId: number }) => {
    const lines = world.participations
      .filter(claim => claim.code === code && claim.customerId === customer.id)
      .map(({ lineId }) => inActivity(world, lineId).line);
    const line = lines.find(one => one.productId === productId) ?? refuse('参与记录不存在');
    return activityPrice(world, customer, line);
  };

/** An order can't have more pieces than are left of the claim. */
export function checkLeft(
  world: World,
  customerId: number,
  code: string,
  lines: { productId: number; quantity: number }[],
) {
  const own = world.participations.filter(
    claim => claim.code === code && claim.customerId === customerId,
  );
  for (const { productId, quantity } of lines) {
    const claims = own.filter(
      ({ lineId }) => inActivity(world, lineId).line.productId === productId,
    );
    if (quantity > claims.reduce((sum, claim) => sum + leftOf(claim), 0)) refuse('超出可转单数量');
  }
}

/** A dealer's claims of an activity's first products, made some hours ago. */
function claimed(world: World, customerId: number, activityId: number, quantities: number[]) {
  const { lines = [] } = world.activities.find(({ id }) => id === activityId) ?? {};
  return (hours: number, more: { paid?: boolean; ordered?: number } = {}): Participation[] => {
    const code = `HD${world.nextId()}`;
    return quantities.flatMap((quantity, at) => {
      const line = lines[at];
      if (!line || !quantity) return [];
      return [
        {
          id: world.nextId(),
          code,
          customerId,
          lineId: line.id,
          quantity,
          ordered: more.ordered ?? 0,
          created: time(world, -hours),
          ...(line.deposit && { due: time(world, payable - hours) }),
          ...(more.paid && { paid: time(world, 1 - hours) }),
        },
      ];
    });
  };
}

remember('participations', world => {
  const of = (activityId: number, ...quantities: number[]) =>
    claimed(world, 501, activityId, quantities);
  return [
    ...of(6007, 2, 2)(2),
    ...of(6002, 4)(4),
    ...of(6002, 0, 6)(20, { paid: true }),
    ...of(6002, 0, 0, 3)(30),
    ...of(6006, 2, 1, 0, 0, 0, 2, 2)(34, { paid: true, ordered: 1 }),
    ...of(6001, 3)(40, { ordered: 3 }),
    ...of(6010, 5)(24 * 45, { paid: true }),
    ...claimed(world, 503, 6002, [0, 2])(6, { paid: true }),
    ...claimed(world, 503, 6007, [4, 4])(28, { paid: true, ordered: 2 }),
  ];
});
