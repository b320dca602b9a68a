import { daysAgo, stamp } from '../dates';
import type { World } from './';
import { costOf } from './money';

/** A residential community in which a store looks for customers. */
const houses = [
  {
    id: 8101,
    customerId: 501,
    houseName: '麦岛金岸',
    address: '青岛市崂山区香港东路88号',
    deliverDate: '2024-10',
    buildYear: '2022',
    totalRoom: 1860,
    avgPrice: 36500,
    fitment: '精装',
    managerCompany: '海岸物业',
  },
  {
    id: 8102,
    customerId: 501,
    houseName: '长江瑞城',
    address: '青岛市黄岛区长江东路18号',
    deliverDate: '2025-03',
    buildYear: '2023',
    totalRoom: 2240,
    avgPrice: 15800,
    fitment: '毛坯',
    managerCompany: '瑞城物业',
  },
];

/** What a store wants to reach there in some weeks: customers, and sales in yuan. */
const tasks = [
  { taskId: 8201, houseId: 8101, shopId: 700101, name: '交房季拓展', guests: 20, sales: 100_000 },
  { taskId: 8202, houseId: 8102, shopId: 700103, name: '样板间体验', guests: 10, sales: 60_000 },
];

export const seedCommunities = () => ({
  houses,
  tasks: tasks.map(task => ({
    ...task,
    beginTime: stamp(daysAgo(20)),
    endTime: stamp(daysAgo(-40)),
  })),
});

/** How far a task is: whom its dealer got to know for it, and what was sold, in yuan. */
export const reachedBy = (world: World, taskId: number) => ({
  guests: world.potentialUsers.filter(user => user.compassHouseTaskId === taskId).length,
  sales: world.orders
    .filter(order => order.taskId === taskId && !order.done.cancelled)
    .reduce((sum, order) => sum + costOf(order), 0),
});
