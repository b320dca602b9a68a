import dayjs from 'dayjs';
import { day } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import type { Customer } from './accounts';
import { type Placed, place } from './placing';
import { channelOf, type Product, productOf } from './products';
import { agentPrice, makerPrice, toCents } from './trade';

/** How the products of an activity belong together; those of a plain one don't. */
export const discounts = {
  套购: '90603',
  跨品类套购: '90604',
  组合购: '90605',
} as const;

/** What the maker sells for a while: at once, or against a deposit and later. */
export interface Activity {
  id: number;
  name: string;
  type: '抢购' | '认购';
  discount?: keyof typeof discounts;
  /** Of a combination, 1: each part has a least quantity; 0: they keep their proportions. */
  control?: 0 | 1;
  from: string;
  until: string;
  lines: ActivityLine[];
}

export interface ActivityLine {
  id: number;
  productId: number;
  deposit: number;
  /** How many make one package, or belong to the part of a combination that has this name. */
  each?: number;
  part?: string;
}

/** So many pieces of an activity's product that a dealer has claimed, with or without a deposit. */
export interface Participation {
  id: number;
  code: string;
  customerId: number;
  lineId: number;
  quantity: number;
  /** How many of them went into orders. */
  ordered: number;
  created: string;
}

declare module './' {
  interface World {
    activities: Activity[];
    participations: Participation[];
  }
}

/** Of its products: the family, and of how many each a package or a part has. */
type Seed = [groupId: number, each: number, part?: string][];

const seeds: [Pick<Activity, 'id' | 'name' | 'type' | 'discount' | 'control'>, Seed][] = [
  [
    { id: 6003, name: '冰箱焕新套购', type: '抢购', discount: '套购' },
    [
      [201, 1],
      [201, 2],
    ],
  ],
  [
    { id: 6004, name: '冷鲜跨品类套购', type: '抢购', discount: '跨品类套购' },
    [
      [201, 1],
      [202, 2],
    ],
  ],
  [
    { id: 6005, name: '空调组合购', type: '抢购', discount: '组合购', control: 0 },
    [
      [204, 1, '挂机'],
      [204, 1, '挂机'],
      [204, 2, '柜机'],
    ],
  ],
  [
    { id: 6006, name: '空调组合认购', type: '认购', discount: '组合购', control: 1 },
    [
      [204, 1, '挂机'],
      [204, 2, '柜机'],
    ],
  ],
  [
    { id: 6007, name: '洗衣机套购认购', type: '认购', discount: '套购' },
    [
      [203, 1],
      [203, 1],
    ],
  ],
];

const times = () => ({
  from: day(dayjs().subtract(3, 'day')),
  until: day(dayjs().add(10, 'day')),
});

const lineOf = (id: number, { id: productId }: Product, type: Activity['type']) => ({
  ...{ id: id * 100_000 + productId, productId, deposit: type === '认购' ? 200 : 0 },
});

/** Those of single products have every eighth of the first hundred. */
const plain = (world: World, id: number, name: string, type: Activity['type'], nth: number) => ({
  ...{ id, name, type, ...times() },
  lines: world.products
    .slice(0, 100)
    .filter((_, at) => at % 8 === nth)
    .map(product => lineOf(id, product, type)),
});

remember('activities', (world): Activity[] => [
  plain(world, 6001, '开门红提货季', '抢购', 2),
  plain(world, 6002, '旺季备货认购', '认购', 6),
  ...seeds.map(([activity, goods]) => ({
    ...activity,
    ...times(),
    lines: goods.flatMap(([groupId, each, part], at) => {
      const family = world.products.filter(one => one.group.id === groupId && !one.unpriced);
      const product = family[at + 2];
      return product ? [{ ...lineOf(activity.id, product, activity.type), each, part }] : [];
    }),
  })),
]);

remember('participations', () => []);

/** A product of an activity by its id there. */
export function inActivity(world: World, id: unknown) {
  for (const activity of world.activities)
    for (const line of activity.lines) if (`${line.id}` === `${id}`) return { activity, line };
  return refuse('活动商品不存在');
}

/** A tenth less than at any other time. */
export function activityPrice(world: World, customer: Customer, { productId }: ActivityLine) {
  const product = productOf(world, productId);
  const usual = channelOf(customer, product) === 'N' ? makerPrice(product) : agentPrice(product);
  return toCents(usual * 0.9);
}

export interface Wanted {
  /** The product's id in the activity. */
  id: unknown;
  quantity: number;
  retailPrice?: number;
}

/** Whole packages only, and combinations that are some. */
function checkTogether({ discount, control, lines }: Activity, wanted: Wanted[]) {
  if (!discount) return;
  const parts = new Map<unknown, { count: number; each: number }>();
  for (const { id, each = 1, part = id } of lines) {
    const { count } = parts.get(part) ?? { count: 0 };
    const { quantity = 0 } = wanted.find(one => `${one.id}` === `${id}`) ?? {};
    parts.set(part, { count: count + quantity, each });
  }
  const shares = [...parts.values()].map(({ count, each }) => count / each);
  const fits = control ? shares.every(share => share >= 1) : new Set(shares).size === 1;
  if (!fits || !shares[0]) refuse('商品数量不符合活动规则');
}

/** Claims pieces of an activity's products for a dealer; all of them under one number. */
export function takePart(world: World, customerId: number, wanted: Wanted[]): Participation[] {
  const [first] = wanted;
  checkTogether(inActivity(world, first?.id).activity, wanted);
  const code = `HD${world.nextId()}`;
  const created = dayjs().format('YYYY-MM-DD HH:mm:ss');
  const taken = wanted
    .filter(({ quantity }) => quantity > 0)
    .map(({ id, quantity }) => ({
      ...{ id: world.nextId(), code, customerId, lineId: inActivity(world, id).line.id },
      ...{ quantity, ordered: 0, created },
    }));
  world.participations.unshift(...taken);
  return taken;
}

/** What the products cost that a dealer has claimed under a number. */
export const claimedPrice =
  (world: World, customer: Customer, code: string) =>
  ({ productId }: { productId: number }) => {
    const lines = world.participations
      .filter(claim => claim.code === code && claim.customerId === customer.id)
      .map(({ lineId }) => inActivity(world, lineId).line);
    const line = lines.find(one => one.productId === productId) ?? refuse('参与记录不存在');
    return activityPrice(world, customer, line);
  };

/** Orders at the activity's prices. */
export function placeInActivity(
  world: World,
  customer: Customer,
  wanted: Wanted[],
  placed: Omit<Placed, 'lines' | 'type'>,
) {
  const { activity } = inActivity(world, wanted[0]?.id);
  checkTogether(activity, wanted);
  const priceOf = (productId: number) => {
    const line = activity.lines.find(one => one.productId === productId);
    return line ? activityPrice(world, customer, line) : refuse('活动商品不存在');
  };
  const lines = wanted
    .filter(({ quantity }) => quantity > 0)
    .map(({ id, quantity, retailPrice }) => {
      const { productId, part, each = 1 } = inActivity(world, id).line;
      const price = priceOf(productId);
      return {
        productId,
        quantity,
        price,
        retailPrice,
        part: part ? { name: part, each } : undefined,
      };
    });
  return place(
    world,
    { ...placed, type: 'activity', lines },
    { agreed: ({ productId }) => priceOf(productId) },
  );
}
