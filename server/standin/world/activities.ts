import dayjs from 'dayjs';
import { day } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import type { Customer } from './accounts';
import { type Placed, place } from './placing';
import { channelOf, productOf } from './products';
import { agentPrice, makerPrice, toCents } from './trade';

/** How its products are sold: singly, or several together. */
export const discounts = {
  直降: '90601',
  后返: '90602',
  套购: '90603',
  跨品类套购: '90604',
  组合购: '90605',
} as const;

/** An offer of the maker for some time: ordered at once, or with a deposit and later. */
export interface Activity {
  id: number;
  name: string;
  type: '抢购' | '认购';
  discount: keyof typeof discounts;
  /** Of a combination, 1: each part has a minimum quantity; 0: they keep their proportions. */
  control?: 0 | 1;
  from: string;
  until: string;
  lines: ActivityLine[];
}

export interface ActivityLine {
  id: number;
  productId: number;
  deposit: number;
  /** The rebate for one piece, paid back later. */
  rebate: number;
  /** The number of pieces for all dealers, and how many of them others have taken. */
  most: number;
  gone: number;
  /** The package that it belongs to. */
  set?: string;
  /** How many make one package, or belong to the part of a combination that has this name. */
  each?: number;
  part?: string;
}

declare module './' {
  interface World {
    activities: Activity[];
  }
}

/** Of its products: the family, how many each a package or a part has, and which package it is. */
type Goods = [groupId: number, each?: number, set?: string, part?: string][];

type Named = Pick<Activity, 'name' | 'type' | 'discount' | 'control'>;

const some = (groupId: number, count: number): Goods =>
  Array.from({ length: count }, () => [groupId]);

/** From and until so many days from now. */
const running = [-3, 10] as const;
const coming = [2, 12] as const;
const over = [-60, -40] as const;

const seeds: [Named, Goods, readonly [number, number]][] = [
  [{ name: '开门红提货季', type: '抢购', discount: '直降' }, some(201, 5), running],
  [{ name: '旺季备货认购', type: '认购', discount: '后返' }, some(203, 5), running],
  [
    { name: '冰箱焕新套购', type: '抢购', discount: '套购' },
    [
      [201, 1, 'A'],
      [201, 2, 'A'],
    ],
    running,
  ],
  [
    { name: '冷鲜跨品类套购', type: '抢购', discount: '跨品类套购' },
    [
      [201, 1, 'A'],
      [202, 2, 'A'],
    ],
    running,
  ],
  [
    { name: '空调组合购', type: '抢购', discount: '组合购', control: 0 },
    [
      [204, 1, 'A', '挂机'],
      [204, 1, 'A', '挂机'],
      [204, 2, 'A', '柜机'],
    ],
    running,
  ],
  [
    { name: '空调组合认购', type: '认购', discount: '组合购', control: 1 },
    [
      ...Array.from({ length: 5 }, (): Goods[0] => [204, 1, 'A', '挂机']),
      [204, 2, 'A', '柜机'],
      [204, 2, 'A', '柜机'],
    ],
    running,
  ],
  [
    { name: '洗衣机套购认购', type: '认购', discount: '套购' },
    [
      [203, 1, 'A'],
      [203, 1, 'A'],
      [203, 2, 'B'],
      [203, 1, 'B'],
    ],
    running,
  ],
  [{ name: '彩电直降抢购', type: '抢购', discount: '直降' }, some(205, 3), running],
  [{ name: '以旧换新预热', type: '认购', discount: '直降' }, some(204, 3), coming],
  [{ name: '年终清仓认购', type: '认购', discount: '直降' }, some(203, 2), over],
];

const inDays = (days: number) => day(dayjs().add(days, 'day'));

remember('activities', (world): Activity[] =>
  seeds.map(([named, goods, [from, until]], nth) => {
    const id = 6001 + nth;
    return {
      id,
      ...named,
      from: inDays(from),
      until: inDays(until),
      lines: goods.flatMap(([groupId, each, set, part], at) => {
        const family = world.products.filter(one => one.group.id === groupId && !one.unpriced);
        const product = family[at + 2];
        if (!product) return [];
        const most = 200;
        return [
          {
            id: id * 100_000 + product.id,
            productId: product.id,
            each,
            set,
            part,
            deposit: named.type === '认购' ? 200 : 0,
            rebate: named.discount === '后返' ? 60 : 0,
            // The last single one is sold out.
            most,
            gone: !set && at === 4 ? most : (at * 53 + nth * 7) % 120,
          },
        ];
      }),
    };
  }),
);

/** A product of an activity by its id there. */
export function inActivity(world: World, id: unknown) {
  for (const activity of world.activities)
    for (const line of activity.lines) if (`${line.id}` === `${id}`) return { activity, line };
  return refuse('活动商品不存在');
}

/** A tenth below the usual price. */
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

/** Packages must be complete, and combinations must follow their rule. */
export function checkTogether({ control, lines }: Activity, wanted: Wanted[]) {
  const asked = new Map(wanted.map(({ id, quantity }) => [`${id}`, quantity]));
  const sets = new Set(lines.flatMap(({ id, set }) => (set && asked.has(`${id}`) ? [set] : [])));
  for (const set of sets) {
    const parts = new Map<unknown, { count: number; each: number }>();
    for (const { id, each = 1, part = id } of lines.filter(line => line.set === set)) {
      const { count } = parts.get(part) ?? { count: 0 };
      parts.set(part, { count: count + (asked.get(`${id}`) ?? 0), each });
    }
    const shares = [...parts.values()].map(({ count, each }) => count / each);
    const fits = control ? shares.every(share => share >= 1) : new Set(shares).size === 1;
    if (!fits || !shares[0]) refuse('商品数量不符合活动规则');
  }
}

/** Orders at the activity's prices. */
export function placeInActivity(
  world: World,
  customer: Customer,
  wanted: Wanted[],
  placed: Omit<Placed, 'lines' | 'type'>,
) {
  const { activity } = inActivity(world, wanted[0]?.id);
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
