/*
 * Answers the requests of the agent activity pages: the choices for their forms, a filtered and
 * paged list, the detail page and the steps that change an activity. The reading handlers shape
 * their answers here from `world` and from fixed lists. The changing handlers pass the world, the
 * account and the request on to `../world/agentActivities` and return their success message
 * afterwards, so an exception thrown there keeps that message from being sent.
 */
import { type Context, type Fields, main, page } from '../kit';
import type { World } from '../world';
import {
  addReceipts,
  agentActivityOf,
  applyForActivity,
  attributes,
  cancelActivity,
  centres,
  deleteActivity,
  managers,
  offices,
  writeOffActivity,
  writtenOff,
} from '../world/agentActivities';
import { fileAt } from './uploads';

/**
 * The default makes a request without a search text match each name, because `includes('')` is
 * true. The match is case-sensitive.
 */
const nameIncludes =
  (text = '') =>
  ({ name }: { name: string }) =>
    name.includes(text);

/**
 * Maps each search term of the request to the activity field it is compared with. A new filter
 * that should match part of a field needs just another entry here.
 */
const comparedFields = {
  office: 'orgName',
  agent: 'custInfoName',
  distributor: 'fxCustName',
  timeStart: 'applyMonth',
  theme: 'activityTheme',
  place: 'activityPlace',
  adCompany: 'adCompany',
  status: 'status',
  creator: 'creator',
  checkStatus: 'checkStatus',
  activityCode: 'activityCode',
};

/**
 * Keeps the internal `id` next to the public `code`: the pages send the code back, while stores
 * refer to their dealer by id.
 */
const agents = ({ customers }: World) =>
  customers
    .filter(({ buysFrom }) => buysFrom.includes('maker'))
    .map(({ id, kdvCode, customerName }) => ({ id, code: kdvCode, name: customerName }));

/**
 * Terms are combined with "and", and an empty term doesn't filter. The value has to contain the
 * term, so `status: '审批'` also finds '审批中'.
 */
function matchingActivities({ world, account, fields: terms }: Context) {
  // A missing or unknown centre code leaves `centre` undefined, which switches this filter off
  // instead of emptying the list.
  const centre = centres.find(({ code }) => code === terms.marketCenter);
  return world.agentActivities.filter(
    activity =>
      activity.customerId === account.customerId &&
      (!centre || `${activity.marketCenterId}` === `${centre.id}`) &&
      Object.entries(comparedFields).every(
        ([term, field]) => !terms[term] || `${activity[field] ?? ''}`.includes(terms[term]),
      ),
  );
}

/** Activities of agents: applied for, held and written off. */
export const agentActivityFamily = main({
  'POST /custAgentActivity/getMarketCenter.nd': () => ({ data: centres }),
  'POST /custAgentActivity/getOffice.nd': ({ fields }) => ({
    data: offices.filter(({ centre }) => centre === fields.orgCode),
  }),
  'GET /custAgentActivity/getActivityAttribute.nd': () => attributes,
  'POST /custAgentActivity/getCheckStatus.nd': () => ({
    data: ['草稿', '驳回', '作废', '审批中', '办事处经理'],
  }),
  'POST /custAgentActivity/getAgent.nd': ({ world, fields }) => ({
    data: agents(world).filter(nameIncludes(fields.searchStr)),
  }),
  'POST /custAgentActivity/getUsers.nd': ({ fields }) => ({
    data: managers.filter(nameIncludes(fields.searchStr)),
  }),
  'POST /custAgentActivity/getDistributor.nd': ({ world, fields }) => ({
    data: world.customers
      .filter(({ parentKdvCode }) => parentKdvCode === fields.agentId)
      .map(({ kdvCode, customerName }) => ({ code: kdvCode, name: customerName })),
  }),
  'POST /custAgentActivity/getCyShop.nd': ({ world, fields }) => {
    // Translates the agent's code into the id that stores carry. For an unknown code `agent?.id`
    // is undefined, so no store with a dealer's id matches.
    const agent = agents(world).find(({ code }) => code === fields.agentId);
    return {
      data: world.stores
        .filter(({ customerId }) => customerId === agent?.id)
        .map(({ kdvCode, name }) => ({ code: kdvCode, name })),
    };
  },
  'GET /custAgentActivity/getMatklByCust.nd': ({ world }) =>
    world.materialGroups.map(({ id, name }) => ({ id, name })),
  'POST /custAgentActivity/getActivityRealByCust.nd': ({ fields }) => {
    // The figures depend on the product family alone, so repeated requests agree. For id 9 the
    // remainder is 2, which gives 14.5 for the shop and 43.5 for the channel.
    const sales = (Number(fields.matklId) % 7) + 12.5;
    return { data: { activityShopReal: sales, activityChannelReal: sales * 3 } };
  },

  'POST /custAgentActivity/getActivityList.nd': context => {
    // Filtering comes before paging, so `totalPage` counts the matches and not all activities.
    const { list, totalPage } = page(matchingActivities(context), context.fields);
    return { data: { content: list, totalPage } };
  },
  'POST /custAgentActivity/getActivityById.nd': ({ world, account, fields, origin }) => {
    const activity = agentActivityOf(world, account, fields.id);
    // Builds name and value pairs for the three attachment lists, giving each file an address
    // under the origin of this request. A list that the activity lacks stays undefined.
    const files = ['attachs', 'sumUpAttachs', 'voucherAttachs'].map(name => [
      name,
      activity[name]?.map(({ id }: Fields) => ({ id, attachPath: fileAt(origin, id) })),
    ]);
    // The rebuilt lists have to be spread last, as they replace the stored lists of the same
    // names.
    return { data: { ...activity, ...Object.fromEntries(files) } };
  },
  'POST /custAgentActivity/flowStart.nd': ({ world, account, fields }) => {
    applyForActivity(world, account, fields);
    return { msg: '提交成功' };
  },
  'POST /custAgentActivity/writeFlowStart.nd': ({ world, account, fields }) => {
    writeOffActivity(world, account, fields);
    return { msg: '核销提交成功' };
  },
  'POST /custAgentActivity/terminalActivityById.nd': ({ world, account, fields }) => {
    cancelActivity(world, account, fields.id);
    return { msg: '作废成功' };
  },
  'POST /custAgentActivity/deleteActivityById.nd': ({ world, account, fields }) => {
    deleteActivity(world, account, fields.id);
    return { msg: '删除成功' };
  },
  'POST /custAgentActivity/agree.nd': ({ world, account, fields }) => {
    addReceipts(world, account, fields);
    return { msg: '上传成功' };
  },
  'GET /fast/userReport/agentActivityApplyNotice.nd': ({ world, account }) => ({
    list: writtenOff(world, account),
  }),
});
