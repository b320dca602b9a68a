import { drawn } from '../../server/standin/world/storeActivities';
import type { Line, World } from '../everyPage';

const own = (status: string) => (world: World) => ({
  id: world.agentActivities.find(one => one.customerId === 501 && one.status === status)?.id,
});

const storeActivity = (status: string, name: string) => (world: World) => ({
  [name]: world.storeActivities.find(one => one.customerId === 501 && one.status === status)?.id,
});

const material = (kind: string) => (world: World) => ({
  sourceId: world.materialTasks.find(one => one.customerId === 501 && one.kind === kind)?.id,
  type: 'view',
});

const booths = (state: string) => (world: World) => ({
  id: world.boothReports.find(one => one.customerId === 501 && one.state === state)?.id,
});

const poster = drawn('#00AAA6', '换新季');
const flow = {
  shopInfoId: '700101',
  activityTypeId: '14925767640',
  activityTime: '2024-03-28',
  storeName: '海岚电器崂山旗舰店',
  storeAddress: '云岭路18号',
  phone: '0532-8700101',
};

export default [
  ['MarketingActivityList'],
  ['MarketingDetail', { id: 6205 }],
  ['MarketingDistributor', { id: 6205 }],
  ['AgentMarketActivity'],
  ['AddAgentMarketActivity', { type: 'add' }],
  ['CheckAgentMarketActivity', own('已核销')],
  ['WriteOffAgentMarketActivity', own('已申请')],
  ['ResourceCashing', { id: '9301' }],
  ['SpecialtyMarketActivity'],
  ['AddSpecialtyMarketActivity', storeActivity('待修改', 'activityId')],
  ['SelectActivityTemplate', flow],
  ['PosterPreview', { ...flow, templateId: 7101, activityTypeName: '换新季' }],
  ['EditPosterContent', flow],
  ['CustomPoster', flow],
  ['TemplatePolicyDetails', { imgUrl: poster, showButton: true }],
  ['SharePoster', { imgUrl: poster }],
  ['SalesRebate', storeActivity('已结束', 'id')],
  ['ActivityFeedback', { id: 1, activityLabelId: '14925767647' }],
  ['PurchasePlanList'],
  ['SubmitReportDetail', material('plan')],
  ['TakeGoodList'],
  ['TakeGoodDetail', material('delivery')],
  ['ExhibitionList'],
  ['ExhibitionDetail', booths('已完成')],
  ['ExhibitionExtend', { type: 'add' }],
  ['ExhibitionExtend', (world: World) => ({ type: 'edit', ...booths('驳回')(world) })],
] satisfies Line[];
