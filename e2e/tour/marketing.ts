import type { Line, World } from '../tour.journey';

const own = (status: string) => (world: World) => ({
  id: world.agentActivities.find(one => one.customerId === 501 && one.status === status)?.id,
});

export default [
  ['MarketingActivityList'],
  ['MarketingDetail', { id: 6205 }],
  ['MarketingDistributor', { id: 6205 }],
  ['AgentMarketActivity'],
  ['AddAgentMarketActivity', { type: 'add' }],
  ['CheckAgentMarketActivity', own('已核销')],
  ['WriteOffAgentMarketActivity', own('已申请')],
  ['ResourceCashing', { id: '9301' }],
] satisfies Line[];
