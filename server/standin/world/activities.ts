import dayjs from 'dayjs';
import { day } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Customer } from './accounts';
import { type NewOrder, placeOrder } from './placeOrder';
import { agentPrice, makerPrice, toCents } from './prices';
import { channelOf, productOf } from './products';

/** How the products of an activity are sold: singly or together, with the code of each kind. */
export const discounts = {
  直降: '90601',
  后返: '90602',
  套购: '90603',
  跨品类套购: '90604',
  组合购: '90605',
} as const;

/** A temporary offer of the maker. "抢购" is ordered at once; "认购" is claimed with a deposit and ordered later. */
export interface Activity {
  id: number;
  name: string;
  type: '抢购' | '认购';
  discount: keyof typeof discounts;
  /** For combinations; 1: each part has a minimum quantity, 0: the parts have fixed proportions. */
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
  /** The number of pieces for all dealers, and the number that other dealers have taken. */
  maxPieces: number;
  takenByOthers: number;
  /** The package that it belongs to. */
  set?: string;
  /** The pieces in one package, or in the part of a combination with this name. */
  each?: number;
  part?: string;
}

declare module './' {
  interface World {
    activities: Activity[];
  }
}

/** The products of an activity: family, pieces per package or part, package, and part. */
type ProductSeeds = [groupId: number, each?: number, set?: string, part?: string][];

type Named = Pick<Activity, 'name' | 'type' | 'discount' | 'control'>;

const singleProducts = (groupId: number, count: number): ProductSeeds =>
  Array.from({ length: count }, () => [groupId]);

/** First and last day, counted from today. */
const running = [-3, 10] as const;
const coming = [2, 12] as const;
const over = [-60, -40] as const;

const seeds: [Named, ProductSeeds, readonly [number, number]][] = [
  [{ name: '开门红提货季', type: '抢购', discount: '直降' }, singleProducts(201, 5), running],
  [{ name: '旺季备货认购', type: '认购', discount: '后返' }, singleProducts(203, 5), running],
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
      ...Array.from({ length: 5 }, (): ProductSeeds[0] => [204, 1, 'A', '挂机']),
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
  [{ name: '彩电直降抢购', type: '抢购', discount: '直降' }, singleProducts(205, 3), running],
  [{ name: '以旧换新预热', type: '认购', discount: '直降' }, singleProducts(204, 3), coming],
  [{ name: '年终清仓认购', type: '认购', discount: '直降' }, singleProducts(203, 2), over],
];

const inDays = (days: number) => day(dayjs().add(days, 'day'));

addToWorld('activities', (world): Activity[] =>
  seeds.map(([fields, goods, [from, until]], index) => {
    const id = 6001 + index;
    return {
      id,
      ...fields,
      from: inDays(from),
      until: inDays(until),
      lines: goods.flatMap(([groupId, each, set, part], productIndex) => {
        const family = world.products.filter(
          product => product.group.id === groupId && !product.unpriced,
        );
        const product = family[productIndex + 2];
        if (!product) return [];
        const total = 200;
        return [
          {
            id: id * 100_000 + product.id,
            productId: product.id,
            each,
            set,
            part,
            deposit: fields.type === '认购' ? 200 : 0,
            rebate: fields.discount === '后返' ? 60 : 0,
            // The last single one is sold out.
            maxPieces: total,
            takenByOthers:
              !set && productIndex === 4 ? total : (productIndex * 53 + index * 7) % 120,
          },
        ];
      }),
    };
  }),
);

/** Finds a product of an activity by its id in the activity. */
export function activityLineOf(world: World, id: unknown) {
  for (const activity of world.activities)
    for (const line of activity.lines) if (`${line.id}` === `${id}`) return { activity, line };
  return refuse('活动商品不存在');
}

/** A tenth below the usual price. */
export function activityPrice(world: World, customer: Customer, { productId }: ActivityLine) {
  const product = productOf(world, productId);
  const usualPrice =
    channelOf(customer, product) === 'N' ? makerPrice(product) : agentPrice(product);
  return toCents(usualPrice * 0.9);
}

export interface WantedProduct {
  /** The product's id in the activity. */
  id: unknown;
  quantity: number;
  retailPrice?: number;
}

/** Refuses incomplete packages, and combinations that break their rule. */
export function checkPackages({ control, lines }: Activity, products: WantedProduct[]) {
  const quantities = new Map(products.map(({ id, quantity }) => [`${id}`, quantity]));
  const sets = new Set(
    lines.flatMap(({ id, set }) => (set && quantities.has(`${id}`) ? [set] : [])),
  );
  for (const packageName of sets) {
    const parts = new Map<unknown, { count: number; each: number }>();
    for (const { id, each = 1, part = id } of lines.filter(line => line.set === packageName)) {
      const { count } = parts.get(part) ?? { count: 0 };
      parts.set(part, { count: count + (quantities.get(`${id}`) ?? 0), each });
    }
    const shares = [...parts.values()].map(({ count, each }) => count / each);
    const isComplete = control ? shares.every(share => share >= 1) : new Set(shares).size === 1;
    if (!isComplete || !shares[0]) refuse('商品数量不符合活动规则');
  }
}

/** Places an order at the activity's prices. */
export function placeActivityOrder(
  world: World,
  customer: Customer,
  products: WantedProduct[],
  newOrder: Omit<NewOrder, 'lines' | 'type'>,
) {
  const { activity } = activityLineOf(world, products[0]?.id);
  const priceOf = (productId: number) => {
    const line = activity.lines.find(line => line.productId === productId);
    return line ? activityPrice(world, customer, line) : refuse('活动商品不存在');
  };
  const lines = products
    .filter(({ quantity }) => quantity > 0)
    .map(({ id, quantity, retailPrice }) => {
      const { productId, part, each = 1 } = activityLineOf(world, id).line;
      const price = priceOf(productId);
      return {
        productId,
        quantity,
        price,
        retailPrice,
        part: part ? { name: part, each } : undefined,
      };
    });
  return placeOrder(
    world,
    { ...newOrder, type: 'activity', lines },
    { agreedPrice: ({ productId }) => priceOf(productId) },
  );
}
