import dayjs from 'dayjs';
import { day, phaseOf } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Customer } from './accounts';
import { type NewOrder, placeOrder } from './placeOrder';
import { agentPrice, makerPrice } from './prices';
import { productOf } from './products';
import { stageOf } from './progress';

/** The agreement for a building site: which dealer can buy which products, how many, and at which price. */
export interface Project {
  id: number;
  code: string;
  name: string;
  /** The construction company, and the address of the site. */
  builder: string;
  site: string;
  customerId: number;
  /** The agent that sells; undefined for the maker. */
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
  blockedReason?: string;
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

/** Name, builder, address, product family, number of products, and first and last day counted from today. */
type SiteSeed = [string, string, string, number, number, number, number];

const sites: SiteSeed[] = [
  ['实验学校教学楼', '青岛城建集团', '崂山区中韩街道海尔路66号', 204, 4, -20, 60],
  ['海悦人才公寓', '海悦置业', '黄岛区长江路街道井冈山路658号', 203, 4, -12, 60],
];

/** Only the maker sells to these sites. */
const makerSites: SiteSeed[] = [
  ['社区幼儿园', '市南教育基建', '市南区香港中路街道燕儿岛路10号', 201, 1, -5, 45],
  ['滨海酒店改造', '滨海文旅', '市南区八大湖街道东海西路35号', 204, 3, 10, 120],
  ['老年活动中心', '青岛城建集团', '崂山区沙子口街道崂山路88号', 203, 2, -200, -20],
];

const inDays = (days: number) => day(dayjs().add(days, 'day'));

/** Creates a dealer's projects. Their prices are 12 % lower. */
function seedProjects(world: World, customer: Customer, seller?: Customer): Project[] {
  const siteSeeds = seller ? sites : [...sites, ...makerSites];
  return siteSeeds.map(([name, builder, address, groupId, count, from, until]) => {
    const family = world.products.filter(
      product => product.group.id === groupId && !product.unpriced,
    );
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
      lines: goods.map((product, index) => ({
        id: world.nextId(),
        productId: product.id,
        price: Math.round((seller ? agentPrice(product) : makerPrice(product)) * 0.88),
        agreed: [20, 12, 6, 8][index] ?? 0,
        ...(index === 3 && !seller && { blockedReason: '未维护采购范围' }),
      })),
    };
  });
}

addToWorld('projects', world =>
  world.customers.flatMap(customer => {
    // Dealers who have never traded have no building sites.
    if (!world.orders.some(({ customerId }) => customerId === customer.id)) return [];
    const agent = world.customers.find(({ kdvCode }) => kdvCode === customer.parentKdvCode);
    return [
      ...(customer.buysFrom.includes('maker') ? seedProjects(world, customer) : []),
      ...(customer.buysFrom.includes('agent') && agent ? seedProjects(world, customer, agent) : []),
    ];
  }),
);

const cancelledStages = ['rejected', 'cancelled'];

/** The number of ordered pieces of a project's line, without cancelled ones. */
export const orderedOf = (world: World, { id }: Project, { productId }: ProjectLine) =>
  world.orders
    .filter(order => order.projectId === id && !cancelledStages.includes(stageOf(world, order)))
    .flatMap(({ lines }) => lines)
    .filter(line => line.productId === productId)
    .reduce((sum, { quantity, cancelled }) => sum + quantity - cancelled, 0);

/** A dealer's own project by its id or code. */
export const projectOf = (world: World, customerId: number, key: unknown): Project =>
  world.projects.find(
    ({ id, code, customerId: buyer }) => buyer === customerId && [`${id}`, code].includes(`${key}`),
  ) ?? refuse('工程项目不存在');

/** Places an order for a building site. Refuses products and quantities that weren't agreed. */
export function placeProjectOrder(world: World, project: Project, newOrder: NewOrder) {
  if (phaseOf(project) !== 'running') refuse('工程项目未开始或已结束');
  const lineOf = (productId: number) =>
    project.lines.find(line => line.productId === productId) ?? refuse('该商品不在工程项目中');
  for (const { productId, quantity } of newOrder.lines) {
    const line = lineOf(productId);
    const { model } = productOf(world, productId);
    if (line.blockedReason) refuse(`【${model}】${line.blockedReason}`);
    if (orderedOf(world, project, line) + quantity > line.agreed)
      refuse(`【${model}】超出工程可下单数量`);
  }
  return placeOrder(
    world,
    { ...newOrder, type: 'project', projectId: project.id },
    { agreedPrice: ({ productId }) => lineOf(productId).price },
  );
}
