import dayjs from 'dayjs';
import { day, phaseOf } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import type { Customer } from './accounts';
import { type Placed, place } from './placing';
import { productOf } from './products';
import { stageOf } from './progress';
import { agentPrice, makerPrice } from './trade';

/** The agreement for one building site: who may buy which products, how many, and at which price. */
export interface Project {
  id: number;
  code: string;
  name: string;
  /** The building company, and the site's address. */
  builder: string;
  site: string;
  customerId: number;
  /** The agent that sells; missing for the maker. */
  sellerId?: number;
  orgAndGroup: string;
  from: string;
  until: string;
  lines: ProjectLine[];
}

interface ProjectLine {
  id: number;
  productId: number;
  price: number;
  agreed: number;
  /** Why it can't be ordered for now. */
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

/** Its name, builder, address, family, number of products, and first and last day from today. */
type Site = [string, string, string, number, number, number, number];

const sites: Site[] = [
  ['实验学校教学楼', '青岛城建集团', '崂山区中韩街道海尔路66号', 204, 4, -20, 60],
  ['海悦人才公寓', '海悦置业', '黄岛区长江路街道井冈山路658号', 203, 4, -12, 60],
];

/** Only the maker sells to these sites. */
const makerSites: Site[] = [
  ['社区幼儿园', '市南教育基建', '市南区香港中路街道燕儿岛路10号', 201, 1, -5, 45],
  ['滨海酒店改造', '滨海文旅', '市南区八大湖街道东海西路35号', 204, 3, 10, 120],
  ['老年活动中心', '青岛城建集团', '崂山区沙子口街道崂山路88号', 203, 2, -200, -20],
];

const inDays = (days: number) => day(dayjs().add(days, 'day'));

/** Prices for a building site are an eighth lower. */
function agree(world: World, customer: Customer, seller?: Customer): Project[] {
  const all = seller ? sites : [...sites, ...makerSites];
  return all.map(([name, builder, address, groupId, count, from, until]) => {
    const family = world.products.filter(one => one.group.id === groupId && !one.unpriced);
    const models = [...new Set(family.map(({ modelId }) => modelId))].slice(0, count);
    const goods = models.flatMap(model => family.find(({ modelId }) => modelId === model) ?? []);
    const id = world.nextId();
    return {
      id,
      code: `GC${id}`,
      name,
      builder,
      site: `山东省青岛市${address}`,
      customerId: customer.id,
      sellerId: seller?.id,
      orgAndGroup: `${goods[0]?.org.id}-${groupId}`,
      from: inDays(from),
      until: inDays(until),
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
    // Dealers who have never traded have no building sites.
    if (!world.orders.some(({ customerId }) => customerId === customer.id)) return [];
    const agent = world.customers.find(({ kdvCode }) => kdvCode === customer.parentKdvCode);
    return [
      ...(customer.buysFrom.includes('maker') ? agree(world, customer) : []),
      ...(customer.buysFrom.includes('agent') && agent ? agree(world, customer, agent) : []),
    ];
  }),
);

const gone = ['rejected', 'cancelled'];

/** How many of a line were ordered, without cancelled ones. */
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

/** Orders for a site: only agreed products, and no more than agreed. */
export function placeFor(world: World, project: Project, placed: Placed) {
  if (phaseOf(project) !== 'running') refuse('工程项目未开始或已结束');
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
