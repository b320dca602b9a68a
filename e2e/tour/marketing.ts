/*
 * Lists the marketing pages for the tour: activities, posters, material tasks and booth reports.
 * The builders pick the first record of customer 501 with a given status or kind, so that a page
 * opens in the state it is meant to show. Without such a record the id is undefined.
 */
import { posterImage } from '../../server/standin/world/storeActivities';
import type { Line, World } from '../visitEveryPage';

const agentActivityParams = (status: string) => (world: World) => ({
  id: world.agentActivities.find(item => item.customerId === 501 && item.status === status)?.id,
});

/**
 * The caller names the param, as the pages disagree on it: AddSpecialtyMarketActivity reads
 * activityId, SalesRebate reads id.
 */
const storeActivityParams = (status: string, name: string) => (world: World) => ({
  [name]: world.storeActivities.find(item => item.customerId === 501 && item.status === status)?.id,
});

/**
 * The kind picks the task, 'plan' for SubmitReportDetail and 'delivery' for TakeGoodDetail, and
 * both pages open with type 'view'.
 */
const material = (kind: string) => (world: World) => ({
  sourceId: world.materialTasks.find(
    materialTask => materialTask.customerId === 501 && materialTask.kind === kind,
  )?.id,
  type: 'view',
});

const boothReport = (state: string) => (world: World) => ({
  id: world.boothReports.find(item => item.customerId === 501 && item.state === state)?.id,
});

/**
 * Made once when the module loads, and shared by the two pages that take a finished picture.
 */
const poster = posterImage('#00AAA6', '换新季');
const posterParams = {
  shopInfoId: '700101',
  activityTypeId: '14925767640',
  activityTime: '2024-03-28',
  storeName: '海岚电器崂山旗舰店',
  storeAddress: '云岭路18号',
  phone: '0532-8700101',
};

/**
 * ExhibitionExtend is visited both empty and with a rejected report, whose id is merged into the
 * params for editing.
 */
export default [
  ['MarketingActivityList'],
  ['MarketingDetail', { id: 6205 }],
  ['MarketingDistributor', { id: 6205 }],
  ['AgentMarketActivity'],
  ['AddAgentMarketActivity', { type: 'add' }],
  ['CheckAgentMarketActivity', agentActivityParams('已核销')],
  ['WriteOffAgentMarketActivity', agentActivityParams('已申请')],
  ['ResourceCashing', { id: '9301' }],
  ['SpecialtyMarketActivity'],
  ['AddSpecialtyMarketActivity', storeActivityParams('待修改', 'activityId')],
  ['SelectActivityTemplate', posterParams],
  ['PosterPreview', { ...posterParams, templateId: 7101, activityTypeName: '换新季' }],
  ['EditPosterContent', posterParams],
  ['CustomPoster', posterParams],
  ['TemplatePolicyDetails', { imgUrl: poster, showButton: true }],
  ['SharePoster', { imgUrl: poster }],
  ['SalesRebate', storeActivityParams('已结束', 'id')],
  ['ActivityFeedback', { id: 1, activityLabelId: '14925767647' }],
  ['PurchasePlanList'],
  ['SubmitReportDetail', material('plan')],
  ['TakeGoodList'],
  ['TakeGoodDetail', material('delivery')],
  ['ExhibitionList'],
  ['ExhibitionDetail', boothReport('已完成')],
  ['ExhibitionExtend', { type: 'add' }],
  ['ExhibitionExtend', (world: World) => ({ type: 'edit', ...boothReport('驳回')(world) })],
] satisfies Line[];
