import type { Line, World } from '../everyPage';

/** A customer who has bought, and may buy again. */
const known = (world: World) =>
  world.potentialUsers.find(
    ({ id, custInfoId, townCode }) =>
      custInfoId === 501 && townCode && world.opportunities.some(({ userId }) => userId === id),
  )?.id;

const user = (world: World) => ({ id: known(world) });
const userId = (world: World) => ({ userId: known(world) });

const about = (list: 'opportunities' | 'homes') => (world: World) => ({
  ...userId(world),
  id: world[list].find(one => one.userId === known(world))?.id,
});
const opportunity = about('opportunities');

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
  ['EditHouseInfo', about('homes')],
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
