import { day, daysAgo, hoursSince, timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import { addTodo, markDone } from './messages';
import { type Order, salesOf } from './orders';
import { productOf } from './products';

/** An installation or repair: at an end user's home, or of a machine on display. */
export interface Repair {
  id: number;
  customerId: number;
  storeId: number;
  /** 1: installation, 2: repair. */
  type: 1 | 2;
  created: string;
  /** A draft with missing data. */
  draft?: boolean;
  cancelled?: string;
  /** The reason for which the maker has rejected the repair of a machine on display. */
  rejected?: string;
  userName: string;
  userPhone: string;
  userAddress: string;
  town?: string;
  product: string;
  colour?: string;
  spart?: string;
  brand: string;
  bought?: string;
  /** The requested day, and the part of the day. */
  day: string;
  range: number;
  describe: string;
  scripUrl: string;
  /** The building site, where several machines may be installed together. */
  projectCode?: string;
  quantity?: number;
  /** The machine on display: its id there, and its own number. */
  displayId?: number;
  machineSn?: string;
}

declare module './' {
  interface World {
    repairs: Repair[];
  }
}

export const brands = [
  { brandId: 'LY', brandCode: 'LY', brandName: '澜岳' },
  { brandId: 'LC', brandCode: 'LC', brandName: '翎澈' },
];

/** The parts of a day by their codes. */
export const ranges: Record<number, string> = {
  1: '08:30-20:30',
  2: '08:30-12:30',
  3: '12:30-17:30',
  4: '17:30-20:30',
};

/** Hours until a technician is assigned, and until the work is done. */
const assignedAfter = 4;
const doneAfter = 72;

export const states = { 待派单: '1', 已派单: '2', 已取消: '3', 已结单: '4', 草稿: '5' };

export function stateOf(world: World, repair: Repair): keyof typeof states {
  if (repair.draft) return '草稿';
  if (repair.cancelled) return '已取消';
  const age = hoursSince(world, repair.created);
  if (age >= doneAfter) return '已结单';
  return age >= assignedAfter ? '已派单' : '待派单';
}

type RepairFields = Omit<Repair, 'id' | 'created' | 'brand'> & { brand?: string };

/** Reports an installation or a repair, and removes the draft from which it was created. */
export function reportRepair(world: World, fields: RepairFields, draftId?: unknown): Repair {
  if (!fields.userPhone || !fields.userName) refuse('请填写用户信息');
  if (!fields.product) refuse('请选择产品');
  const draft = world.repairs.find(
    repair => `${repair.id}` === `${draftId}` && repair.customerId === fields.customerId,
  );
  if (draft) {
    if (!draft.draft) refuse('该报修单已提交，请勿重复提交');
    markDone(world, 'ReportingAndRepairing', draft.id);
    world.repairs = world.repairs.filter(repair => repair !== draft);
  }
  const repair = {
    brand: '澜岳',
    ...fields,
    id: draft?.id ?? world.nextId(),
    created: timeIn(world),
  };
  world.repairs.unshift(repair);
  return repair;
}

/** The data for an installation of what an end user has bought. */
function repairForSale(world: World, sale: Order, dealer: number): RepairFields {
  const { storeId = 0, lines, contact, phone, address, town, created } = sale;
  const { model, colour, group } = productOf(world, lines[0]?.productId ?? 0);
  return {
    customerId: dealer,
    storeId,
    type: 1,
    town,
    userName: contact,
    userPhone: phone,
    userAddress: address,
    product: model,
    colour,
    spart: group.name,
    bought: created.slice(0, 10),
    day: day(daysAgo(-2)),
    range: 2,
    describe: '',
    scripUrl: '',
  };
}

const seeds: [hours: number, more: Partial<Repair>][] = [
  [240, {}],
  [120, { cancelled: '用户改期' }],
  [200, { type: 2, describe: '冷藏室不制冷' }],
  [30, { type: 2, describe: '运行噪音大', range: 3 }],
  [20, { range: 1 }],
  [3, { type: 2, describe: '门封条松动', range: 4 }],
  [0, {}],
];

addToWorld('repairs', world => {
  world.repairs = [];
  for (const { id: dealer } of world.customers) {
    const sales = salesOf(world, dealer)
      .filter(({ storeId, lines }) => storeId && lines.length)
      .slice(0, seeds.length)
      .map(sale => repairForSale(world, sale, dealer));
    const [first] = sales;
    if (!first) continue;
    for (const [index, [hours, overrides]] of seeds.entries()) {
      world.ahead = -hours;
      reportRepair(world, { ...(sales[index] ?? first), ...overrides });
    }
    world.ahead = 0;
    const draft = reportRepair(world, { ...first, type: 2, draft: true, bought: undefined });
    addTodo(world, dealer, {
      group: '102007',
      targetUrl: 'ReportingAndRepairing',
      title: '报修单待完善',
      content: `${first.userName}报修的${first.spart}缺少信息，请补充。`,
      sourceId: `${draft.id}`,
      sourceUrl: `${draft.id}`,
      date: timeIn(world, -9),
    });
  }
  return world.repairs;
});
