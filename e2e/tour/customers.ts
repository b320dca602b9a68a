/*
 * Lists the customer pages for the tour. Their params are mostly functions of the world, so ids
 * are looked up in its data, and the pages share one customer who has both an address and an
 * opportunity.
 */
import type { Line, World } from '../visitEveryPage';

/** A customer with an address and a sales opportunity. */
const customerId = (world: World) =>
  world.potentialUsers.find(
    ({ id, custInfoId, townCode }) =>
      custInfoId === 501 && townCode && world.opportunities.some(({ userId }) => userId === id),
  )?.id;

/**
 * The same id goes out under two names, because UserDetail takes it as id and the other pages as
 * userId.
 */
const user = (world: World) => ({ id: customerId(world) });
const userId = (world: World) => ({ userId: customerId(world) });

/**
 * Adds the id of the first record in the list that belongs to this customer, or undefined if there
 * is none.
 */
const recordOf = (list: 'opportunities' | 'homes') => (world: World) => ({
  ...userId(world),
  id: world[list].find(item => item.userId === customerId(world))?.id,
});
const opportunity = recordOf('opportunities');

export default [
  ['UserList'],
  ['UserList', { specialActivityName: '没有这个活动' }],
  ['UserEntry'],
  [
    'UserEntry',
    {
      id: 8101,
      shopCode: '700101',
      shopName: '海岚电器崂山旗舰店',
      taskId: 8201,
      sourceName: '小区拓展',
    },
  ],
  ['UserDetail', user],
  ['BaseInfo', userId],
  ['AddHouseInfo', userId],
  ['EditHouseInfo', recordOf('homes')],
  ['SalesOpportunity', userId],
  ['SalesOpportunity', opportunity],
  ['SalesOpportunityList'],
  ['SalesOpportunityDetail', opportunity],
  ['FollowDetail', opportunity],
  ['MakeFollowPlan', opportunity],
  ['FillFollowRecord', opportunity],
  ['VisitDetail', opportunity],
  ['MakeVisitPlan', opportunity],
  ['FillVisitRecord', opportunity],
] satisfies Line[];
