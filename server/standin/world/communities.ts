/*
 * Holds the residential communities that a dealer's stores canvass, with the tasks set for them
 * and the check-ins made there. Tasks point to communities by houseId, and their results are not
 * stored but counted from the world's potential users and orders by task id. Which tasks are
 * running follows from comparing their end with the world's clock, so a task finishes without any
 * call.
 */
import { daysAgo, stamp, timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import type { World } from './';
import { costOf } from './money';

/**
 * The id appears twice, as id and houseId, and must stay equal: tasksOf matches a task's houseId
 * against id.
 */
const createHouse = (
  id: number,
  houseName: string,
  [district, address]: [string, string],
  [gdx, gdy]: [number, number],
) => ({
  id,
  houseId: id,
  customerId: 501,
  houseName,
  district,
  address,
  gdx,
  gdy,
  type: '1',
  potentialType: 'A',
});

/** Residential communities in which a dealer's stores look for customers. */
const houses = [
  {
    ...createHouse(8101, '麦岛金岸', ['崂山区', '香港东路88号'], [120.4021, 36.0985]),
    deliverDate: '2024-10-01',
    buildYear: '2022',
    totalRoom: 1860,
    avgPrice: 36500,
    fitment: '精装',
    managerCompany: '海岸物业',
  },
  {
    ...createHouse(8102, '长江瑞城', ['黄岛区', '长江东路18号'], [120.19, 35.96]),
    deliverDate: '2025-03-15',
    buildYear: '2023',
    totalRoom: 2240,
    avgPrice: 15800,
    fitment: '毛坯',
    managerCompany: '瑞城物业',
  },
  {
    ...createHouse(8103, '浮山雅居', ['市南区', '新浦路6号'], [120.43, 36.08]),
    buildYear: '2009',
    totalRoom: 960,
    avgPrice: 28600,
    fitment: '精装',
  },
  createHouse(8104, '沙子口海府', ['崂山区', '崂山路120号'], [120.55, 36.11]),
];

/** A store's targets in a community for some weeks: new customers, and sales in yuan. */
const createTask = (
  taskId: number,
  [houseId, shopId, name]: [number, number, string],
  [guests, sales]: [number, number],
  [from, to]: [number, number],
) => ({
  taskId,
  houseId,
  shopId,
  name,
  guests,
  sales,
  beginTime: stamp(daysAgo(from)),
  endTime: stamp(daysAgo(to)),
  /** The customers and sales of shop guides, if any helped. */
  guided: undefined as { guests: number; sales: number } | undefined,
  /** The merchant set the task itself. */
  own: false,
});

/**
 * Each call creates new tasks and an empty check-in list, but the houses array is the one module
 * constant, so a change to a house shows in every world seeded from it. Task times count in days
 * back, and negative numbers lie ahead: [20, -40] began 20 days ago and ends in 40 days, while
 * [120, 80] is over.
 */
export const seedCommunities = () => ({
  houses,
  tasks: [
    {
      ...createTask(8201, [8101, 700101, '交房季拓展'], [20, 100_000], [20, -40]),
      guided: { guests: 4, sales: 12_800 },
    },
    { ...createTask(8203, [8101, 700102, '老客户回访周'], [8, 30_000], [6, -8]), own: true },
    createTask(8202, [8102, 700103, '样板间体验'], [10, 60_000], [20, -40]),
    {
      ...createTask(8204, [8101, 700101, '春装节拓展'], [15, 80_000], [120, 80]),
      guided: { guests: 9, sales: 46_200 },
    },
    createTask(8205, [8103, 700102, '以旧换新进小区'], [12, 40_000], [90, 60]),
  ],
  /** The check-ins for tasks, the latest first. */
  checkIns: [] as { taskId: number; checkinTime: string; checkinAddress: string }[],
});

/**
 * Derived from the seed, so a field added to createTask becomes part of the type as well.
 */
export type Task = ReturnType<typeof seedCommunities>['tasks'][number];
/**
 * Not every community has the details on building and prices; 8104 has just the basic fields.
 */
export type House = (typeof houses)[number];

/** The results of a task: new customers, and sales in yuan. */
export const resultsOf = (world: World, taskId: number) => ({
  guests: world.potentialUsers.filter(user => user.compassHouseTaskId === taskId).length,
  sales: world.orders
    .filter(order => order.taskId === taskId && !order.done.cancelled)
    .reduce((sum, order) => sum + costOf(order), 0),
});

/** The running or finished tasks of one community, or of all. */
export function tasksOf(world: World, customerId: number, isRunning: boolean, houseId?: unknown) {
  // Times are compared as text, which works only while timeIn and stamp write the same format with
  // the largest unit first. The comparison with the end is made before the one with isRunning, so
  // false selects the finished tasks. The begin is not looked at.
  const now = timeIn(world);
  const dealerHouses = world.communities.houses.filter(house => house.customerId === customerId);
  return world.communities.tasks.filter(
    task =>
      dealerHouses.some(({ id }) => id === task.houseId) &&
      (houseId === undefined || `${task.houseId}` === `${houseId}`) &&
      task.endTime >= now === isRunning,
  );
}

export function checkIn(world: World, fields: Fields) {
  const { taskId, communityId, checkinAddress = '' } = fields;
  // Both ids must fit the same task, so a check-in cannot name a task of another community. They
  // are compared as text because a form may send strings.
  const task = world.communities.tasks.find(
    task => `${task.taskId}` === `${taskId}` && `${task.houseId}` === `${communityId}`,
  );
  if (!task) return refuse('该小区没有此任务');
  // The id is taken from the task found, which keeps it a number whatever the form sent.
  world.communities.checkIns.unshift({
    taskId: task.taskId,
    checkinTime: timeIn(world),
    checkinAddress,
  });
}
