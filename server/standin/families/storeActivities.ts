import { type Context, type Fields, main, page, refuse, relayed } from '../kit';
import type { World } from '../world';
import { ordersOfUser } from '../world/potentialUsers';
import {
  activityTypes,
  guestsOf,
  posterImage,
  posterTemplates,
  saveStoreActivity,
  storeActivityOf,
} from '../world/storeActivities';
import { fileAt } from './uploads';

type Activity = World['storeActivities'][number];

const groupNameOf = (world: World, id: unknown) =>
  world.materialGroups.find(group => `${group.id}` === `${id}`)?.name;

const typeNameOf = (code: unknown) => activityTypes.find(type => type.code === `${code}`)?.name;

/** The poster of an activity: made from a template, or uploaded. */
function posterOf({ origin }: Pick<Context, 'origin'>, { sent }: Activity) {
  const { posterTemplateId, attachmentId, exclusiveShopName = '' } = sent.posterDTO;
  const template = posterTemplates.find(({ id }) => `${id}` === `${posterTemplateId}`);
  return template
    ? posterImage(template.colour, template.name, exclusiveShopName)
    : fileAt(origin, attachmentId);
}

/** The tab of the list in which an activity appears. Unapproved activities are under "未开始". */
const tabOf = ({ status }: Activity) => (['待审批', '待修改'].includes(status) ? '未开始' : status);

function rowOf(context: Pick<Context, 'world' | 'origin'>, activity: Activity) {
  const { id, status, sent } = activity;
  const hasBegun = ['进行中', '已结束'].includes(status);
  const guests = guestsOf(context.world, activity);
  return {
    id,
    status,
    activityTheme: sent.activityTheme,
    activityLabel: typeNameOf(sent.activityTypeId),
    activityLabelId: sent.activityTypeId,
    activityPoster: posterOf(context, activity),
    startTime: sent.activityStartTime.slice(0, 10),
    endTime: sent.activityEndTime.slice(0, 10),
    fullName: context.world.stores.find(({ code }) => code === `${sent.shopInfoId}`)?.name,
    projectedIncome: '20.5',
    ...(hasBegun && {
      applyCount: guests.length,
      changeCount: guests.filter(guest => ordersOfUser(context.world, guest).length).length,
      changeAmount: '6.8',
      salePercentageComplete: '33%',
      rebate: 0.4,
      showSalesRebate: 1,
      checkStatusShow: 1,
      reviewStatusShow: 1,
      feedback: '1',
    }),
    isEdit: `${status === '待修改'}`,
    houseName: typeNameOf(sent.activityTypeId) === '小区拓展' ? '麦岛金岸' : '',
  };
}

function detailOf(context: Pick<Context, 'world' | 'origin'>, activity: Activity) {
  const { id, sent, rejectReason } = activity;
  const { posterDTO: poster } = sent;
  const files: string[] = sent.activityAttachmentIdStr.split(',').filter(Boolean);
  return {
    id,
    shopInfoId: sent.shopInfoId,
    rejectReason,
    shopInfoName: context.world.stores.find(({ code }) => code === `${sent.shopInfoId}`)?.name,
    activityLabelId: sent.activityTypeId,
    activityTheme: sent.activityTheme,
    startTime: sent.activityStartTime,
    programmeAttachmentDtoList: files.map(file => ({
      id: file,
      attachPath: fileAt(context.origin, file),
    })),
    saleInfoList: sent.exclusiveActivitySalesDTOList.map((line: Fields, index: number) => ({
      id: id * 10 + index,
      matklId: line.materialGroupId,
      matklName: groupNameOf(context.world, line.materialGroupId),
      planSaleMoney: Number(line.activityPlanAmount),
      activityPlanGuest: Number(line.activityPlanGuest),
      fellowPeople: line.fellowPeople,
    })),
    posterDTO: {
      id: id * 10,
      posterType: sent.posterTypeFlag,
      posterTemplateId: poster.posterTemplateId,
      posterTemplateName: posterTemplates.find(
        template => `${template.id}` === `${poster.posterTemplateId}`,
      )?.name,
      specialStoreName: poster.exclusiveShopName,
      specialStoreAddress: poster.exclusiveShopAddress,
      phone: poster.phone,
      activityPoster: poster.attachmentId && {
        id: poster.attachmentId,
        attachPath: fileAt(context.origin, poster.attachmentId),
      },
    },
  };
}

export const storeActivityFamily = [
  ...main({
    'POST /specialShopActivity/getDictBytype.nd': () => ({ data: activityTypes }),
    'POST /specialShopActivity/getMatklByShop.nd': ({ world }) => ({
      data: world.materialGroups
        .slice(0, 5)
        .map(({ id, name }) => ({ matklId: id, matklName: name })),
    }),
    'GET /exclusiveActivity/detail.nd': context => ({
      data: detailOf(
        context,
        storeActivityOf(context.world, context.account, context.fields.activityId),
      ),
    }),
    'POST /exclusiveActivity/createOrEdit.nd': ({ world, account, fields }) => {
      saveStoreActivity(world, account, fields);
    },
    'GET /exclusiveActivity/delete.nd': ({ world, account, fields }) => {
      const target = storeActivityOf(world, account, fields.activityId);
      if (target.status !== '待修改') refuse('活动不能删除');
      world.storeActivities = world.storeActivities.filter(activity => activity !== target);
    },
    'GET /exclusiveActivity/withdraw.nd': ({ world, account, fields }) => {
      const activity = storeActivityOf(world, account, fields.activityId);
      if (activity.status !== '待审批') refuse('活动不能撤回');
      activity.status = '待修改';
    },
    'GET /exclusiveActivity/findPosterTemplatePage.nd': ({ fields }) => ({
      data: {
        content: posterTemplates.map(({ id, name, colour }) => ({
          id,
          templateName: name,
          activityTypeName: typeNameOf(fields.activityTypeId),
          validity: '长期有效',
          activityPolicy: { attachPath: posterImage(colour, '活动政策', '销售额达标返利2%') },
          templateConfiguration: JSON.stringify({ colour, name, elements: [] }),
        })),
        totalPage: 1,
      },
    }),
    'POST /newCreateImage/newCreateImage.nd': ({ fields }) => {
      const { json, jsonDto, type } = fields;
      const [background] = json?.elements ?? [];
      if (Number(type) === 2) return { data: { url: background?.imgSrc } };
      const { shop, address, tel, date } = jsonDto;
      const { colour = '#00AAA6', name = '' } = json ?? {};
      return { data: { url: posterImage(colour, name, date, shop, address, tel) } };
    },
    'GET /exclusiveActivity/salesRebate.nd': ({ world, account, fields }) => {
      const { sent } = storeActivityOf(world, account, fields.activityId);
      return {
        data: {
          updateTime: sent.activityEndTime,
          totalAmount: 6.8,
          rebate: 0.4,
          douyinNum: 5,
          oldNewNum: 8,
          guestNum: 12,
          highMoney: 3.2,
          midMoney: 2.6,
          lowMoney: 1,
          saleInfoList: sent.exclusiveActivitySalesDTOList.map((line: Fields, index: number) => {
            const plan = Number(line.activityPlanAmount);
            const share = index ? 0 : 56.7;
            return {
              matklName: groupNameOf(world, line.materialGroupId),
              realSale: Number(((plan * share) / 100).toFixed(1)),
              planSale: plan,
              saleRebate: `${share}%`,
            };
          }),
        },
      };
    },
  }),
  ...relayed({
    getActivitysDataPageNew: context => {
      const { queryParamList = [], page: pageNo, pageSize } = context.fields;
      const [status] = queryParamList.map(({ value }: Fields) => value);
      const activities = context.world.storeActivities.filter(
        activity =>
          activity.customerId === context.account.customerId && tabOf(activity) === status,
      );
      const { list, totalPage } = page(activities, { pageNo, pageSize });
      return { content: list.map(activity => rowOf(context, activity)), totalPage };
    },
    feedback: ({ world, account, fields }) => {
      if (!fields.activityPic) refuse('请上传现场照片');
      storeActivityOf(world, account, fields.id).feedback = fields;
    },
  }),
];
