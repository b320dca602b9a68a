import dayjs from 'dayjs';
import { day } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import type { Customer } from './accounts';
import { type Placed, place } from './placing';
import { productOf } from './products';
import { stageOf } from './progress';
import { agentPrice, makerPrice } from './trade';

/** What was agreed for one building site: who may buy what for it, how many, at which price. */
export interface Project {
  id: number;
  code: string;
  name: string;
  /** Who builds, and where. */
  builder: string;
  site: string;
  customerId: number;
  /** The agent that sells; the maker is none. */
  sellerId?: number;
  orgAndGroup: string;
  until: string;
  lines: ProjectLine[];
}

interface ProjectLine {
  id: number;
  productId: number;
  price: number;
  agreed: number;
  /** Why nobody can order it for now. */
  barred?: string;
}

declare module './' {
  interface World {
    projects: Project[];
  }
}
declare module './orders' {
  interface Order {
    projectId?: number;
  }
}

const sites = [
  ['实验学校教学楼', '青岛城建集团', '山东省青岛市崂山区中韩街道海尔路66号', 204],
  ['海悦人才公寓', '海悦置业', '山东省青岛市黄岛区长江路街道井冈山路658号', 203],
] as const;

/** Conditioners and washers cost an eighth less for a whole building. */
function agree(world: World, customer: Customer, seller?: Customer): Project[] {
  return sites.map(([name, builder, site, groupId]) => {
    const family = world.products.filter(one => one.group.id === groupId && !one.unpriced);
    const models = [...new Set(family.map(({ modelId }) => modelId))].slice(0, 4);
    const goods = models.flatMap(model => family.find(({ modelId }) => modelId === model) ?? []);
    const id = world.nextId();
    return {
      ...{ id, code: `GC${id}`, name, builder, site },
      customerId: customer.id,
      sellerId: seller?.id,
      orgAndGroup: `${goods[0]?.org.id}-${groupId}`,
      until: day(dayjs().add(60, 'day')),
      lines: goods.map((product, at) => ({
        id: world.nextId(),
        productId: product.id,
        price: Math.round((seller ? agentPrice(product) : makerPrice(product)) * 0.88),
        agreed: [20, 12, 6, 8][at] ?? 0,
        ...(at === 3 && !seller && { barred: '未维护采购范围' }),
      })),
    };
  });
}

remember('projects', world =>
  world.customers.flatMap(customer => {
    // Nobody builds with a dealer that has never traded.
    if (!world.orders.some(({ customerId }) => customerId === customer.id)) return [];
    const agent = world.customers.find(({ kdvCode }) => kdvCode === customer.parentKdvCode);
    return [
      ...(customer.buysFrom.includes('maker') ? agree(world, customer) : []),
      ...(customer.buysFrom.includes('agent') && agent ? agree(world, customer, agent) : []),
    ];
  }),
);

const gone = ['rejected', 'cancelled'];

/** How many of a line were ordered, less what was called off. */
export const orderedOf = (world: World, { id }: Project, { productId }: ProjectLine) =>
  world.orders
    .filter(order => order.projectId === id && !gone.includes(stageOf(world, order)))
    .flatMap(({ lines }) => lines)
    .filter(line => line.productId === productId)
    .reduce((sum, { quantity, cancelled }) => sum + quantity - cancelled, 0);

/** A dealer's own project by its id or code. */
export const projectOf = (world: World, customerId: number, key: unknown): Project =>
  world.projects.find(
    ({ id, code, customerId: buyer }) => buyer === customerId && [`${id}`, code].includes(`${key}`),
  ) ?? refuse('工程项目不存在');

/** Orders for a site: what was agreed for it, and never more. */
export function placeFor(world: World, project: Project, placed: Placed) {
  const lineOf = (productId: number) =>
    project.lines.find(line => line.productId === productId) ?? refuse('该商品不在工程项目中');
  for (const { productId, quantity } of placed.lines) {
    const line = lineOf(productId);
    const { model } = productOf(world, productId);
    if (line.barred) refuse(`【${model}】${line.barred}`);
    if (orderedOf(world, project, line) + quantity > line.agreed)
      refuse(`【${model}】超出工程可下单数量`);
  }
  return place(
    world,
    { ...placed, type: 'project', projectId: project.id },
    { agreed: ({ productId }) => lineOf(productId).price },
  );
}
