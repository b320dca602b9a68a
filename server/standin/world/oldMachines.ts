/*
 * Keeps the old machines that customers trade in at stores and moves them through a set order of
 * statuses. Seeded and newly added machines are built by the same function, which also gives the
 * dealer a to-do while a machine is still pending. A later status change marks that to-do done,
 * and pages get the stored record with display names added.
 */
import { day, daysAgo, timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import { addTodo, markDone } from './messages';

/**
 * The key order matters: the seeds create one machine per key and use its position to choose the
 * person, the dates and the source.
 */
const statuses = {
  TODO: '待处理',
  TO_RECYCLED: '待上门回收',
  RECYCLED: '已回收到店',
  NOTICED: '已通知收旧商',
  CANCEL: '已取消',
  DONE: '已完成',
};
type Status = keyof typeof statuses;

/**
 * CANCEL and DONE have no entry, so they are final. Once a machine is RECYCLED it can no longer be
 * cancelled.
 */
const nextStatuses: { [from in Status]?: Status[] } = {
  TODO: ['TO_RECYCLED', 'CANCEL'],
  TO_RECYCLED: ['RECYCLED', 'CANCEL'],
  RECYCLED: ['DONE', 'NOTICED'],
  NOTICED: ['DONE'],
};

/** An old machine that a customer trades in, with the field names of its pages. */
interface OldMachine {
  id: number;
  customerId: number;
  recycleOrder: string;
  status: Status;
  /** 2: the maker's own recycling, in which the store only takes part if `recycleType` is 1. */
  source: 1 | 2;
  recycleType: 0 | 1;
  custShopInfoName: string;
  createdDate: string;
  /** The code of the old machine's kind. */
  category: string;
  modelUnit: string;
  year: string;
  appearance: string;
  functional: string;
  estimatedPrice: number;
  contacts: string;
  contactsPhone: string;
  address: string;
  expectedDate: string;
  custDealDate?: string;
  dealMethod?: string;
}

declare module './' {
  interface World {
    oldMachines: OldMachine[];
  }
}

export const oldMachineKinds: Record<string, string> = {
  BX: '冰箱',
  XYJ: '洗衣机',
  KT: '空调',
  DS: '电视',
  LG: '冷柜',
};
export const disposalWays: Record<string, string> = { 1: '门店自行处理', 2: '交收旧商回收' };

type OldMachineFields = Pick<
  OldMachine,
  'customerId' | 'custShopInfoName' | 'category' | 'contacts' | 'contactsPhone' | 'address'
> &
  Partial<OldMachine>;

function createOldMachine(world: World, fields: OldMachineFields): OldMachine {
  const id = world.nextId();
  const machine: OldMachine = {
    id,
    recycleOrder: `JJ${id}`,
    status: 'TODO',
    source: 1,
    recycleType: 0,
    modelUnit: '澜岳旧款',
    year: '8年以上',
    appearance: '外观完好',
    functional: '可正常使用',
    estimatedPrice: 120,
    createdDate: timeIn(world),
    expectedDate: day(daysAgo(-3)),
    ...fields,
  };
  // Seeds in later statuses get no to-do. The machine's id goes in as the source, and changeStatus
  // uses the same id to mark the to-do done.
  if (machine.status === 'TODO')
    addTodo(world, machine.customerId, {
      group: '102007',
      targetUrl: 'OldMachineOrders',
      title: '旧机订单待处理',
      content: '用户预约了旧机回收，请安排上门。',
      sourceId: `${id}`,
      sourceUrl: machine.recycleOrder,
    });
  return machine;
}

/** Adds a traded-in machine, which the dealer has to pick up. */
export const addOldMachine = (world: World, fields: OldMachineFields) =>
  world.oldMachines.unshift(createOldMachine(world, fields));

const people = [
  ['林晓', '13900001111', 'BX'],
  ['高建国', '13900001112', 'XYJ'],
  ['宋丽娟', '13900001113', 'KT'],
  ['于洋', '13900001114', 'DS'],
  ['曲晓东', '13900001115', 'LG'],
  ['姜敏', '13900001116', 'XYJ'],
] as const;

/** One machine in each status for each specialty store. */
addToWorld('oldMachines', world =>
  world.stores
    .filter(({ isExclusiveShop }) => isExclusiveShop)
    .flatMap(({ customerId, name, address }) =>
      (Object.keys(statuses) as Status[]).map((status, index) => {
        const [contacts, contactsPhone, category] = people[index] ?? people[0];
        // The returned array becomes the world's list, so nothing is unshifted here. For index 2
        // (RECYCLED), the machine is of kind KT, was created 60 hours ago, changed 40 hours ago,
        // and is the only one with source 2.
        return createOldMachine(world, {
          customerId,
          custShopInfoName: name,
          address,
          status,
          category,
          contacts,
          contactsPhone,
          createdDate: timeIn(world, -30 * index),
          source: index === 2 ? 2 : 1,
          recycleType: index === 2 ? 1 : 0,
          custDealDate: index ? timeIn(world, -20 * index) : undefined,
          dealMethod: { NOTICED: '2', DONE: '1' }[status as string],
        });
      }),
    ),
);

/** The company that collects old machines from stores. */
const collector = { oldCust: '青岛绿源再生资源', oldCustPhone: '0532-88990011' };

/**
 * An unknown kind leaves only the suffix in `oldCategory` and makes `machineCategory` undefined.
 * The collector's fields are added only for method "2".
 */
export const oldMachineOf = (machine: OldMachine) => ({
  ...machine,
  statusName: statuses[machine.status],
  sourceName: machine.source === 2 ? '澜岳以旧换新' : '门店收旧',
  oldCategory: `${oldMachineKinds[machine.category] ?? ''}（旧机）`,
  machineCategory: oldMachineKinds[machine.category],
  dealMethodName: { 1: '自行处理', 2: '收旧商回收' }[machine.dealMethod ?? ''],
  ...(machine.dealMethod === '2' && collector),
});

/** Changes the status of several old machines, or refuses all of them. */
export function changeStatus(
  world: World,
  customerId: number,
  ids: unknown[],
  status: Status,
  dealMethod: string,
) {
  // All ids are resolved and checked before the first change, so one unknown id or another
  // dealer's machine leaves the whole batch untouched. Ids are compared as text because their type
  // isn't known.
  const machines = ids.map(
    id =>
      world.oldMachines.find(
        oldMachine => `${oldMachine.id}` === `${id}` && oldMachine.customerId === customerId,
      ) ?? refuse('旧机订单不存在'),
  );
  // A final status has no list, which counts as not allowed.
  if (machines.some(machine => !nextStatuses[machine.status]?.includes(status)))
    refuse('订单状态已变化，请刷新后重试');
  for (const machine of machines) {
    Object.assign(machine, { status, custDealDate: timeIn(world) });
    // An empty method keeps the earlier one: a NOTICED machine with "2" still has it after moving
    // to DONE.
    if (dealMethod) machine.dealMethod = dealMethod;
    markDone(world, 'OldMachineOrders', machine.id);
  }
}
