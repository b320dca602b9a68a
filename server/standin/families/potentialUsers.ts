import type { PotentialUser } from '../../../app/api/records/potentialUsers';
import { isWithin, timeIn } from '../dates';
import { type Context, type Fields, main, page, refuse, relayed } from '../kit';
import { dictionary } from '../world/dictionaries';
import { waitingLeads } from '../world/notices';
import { addOpportunity, opportunitiesOf } from '../world/opportunities';
import { findOrAddUser, type KnownUser, userByPhone, userOf } from '../world/potentialUsers';

export const ownUsers = ({ world, account }: Pick<Context, 'world' | 'account'>) =>
  world.potentialUsers.filter(({ custInfoId }) => custInfoId === account.customerId);

export const userBy = (context: Context, id: unknown) =>
  ownUsers(context).find(user => `${user.id}` === `${id}`) ?? refuse('用户不存在');

/** The name behind a code of the general dictionary. */
export const entryName = (pid: number, key: unknown) =>
  dictionary(pid).find(({ code }) => `${code}` === `${key}`)?.name;

const includesText = (text: unknown, part: unknown) => `${text ?? ''}`.includes(`${part ?? ''}`);

function matchesFilters(
  { world }: Context,
  fields: Fields,
  user: KnownUser,
  record: PotentialUser,
) {
  const opportunityLines = opportunitiesOf(world, user).flatMap(({ detailList }) => detailList);
  const task = world.communities.tasks.find(({ taskId }) => taskId === user.compassHouseTaskId);
  const home = world.homes.find(({ userId }) => userId === user.id);
  const [from, to] = `${fields.inCreatedDate || '_'}`.split('_');
  return (
    includesText(user.userName, fields.userName) &&
    includesText(user.phone, fields.phone) &&
    includesText(home?.community, fields.community) &&
    includesText(record.specialActivityName, fields.specialActivityName) &&
    includesText(task?.name, fields.taskName) &&
    includesText(record.followPeopleName, fields.followPeople) &&
    includesText(
      record.userLableList?.map(({ labelName }) => labelName),
      fields.label,
    ) &&
    (!fields.shopInfoId || `${user.shopInfoId}` === fields.shopInfoId) &&
    (!fields.spartId || opportunityLines.some(({ spartId }) => spartId === fields.spartId)) &&
    (!fields.buyPowerId ||
      opportunityLines.some(
        ({ budget }) => budget === entryName(14927471376, fields.buyPowerId),
      )) &&
    (!fields.userTypeId || record.userTypeName === entryName(14927471377, fields.userTypeId)) &&
    isWithin(user.createDateStr, from, to)
  );
}

/** The code of the town, or of the smallest region that was sent. */
const regionIn = ({ townCode, districtCode, cityCode, provinceCode }: Fields) =>
  townCode || districtCode || cityCode || provinceCode;

/** Adds a customer from the form. Refuses phone numbers that already exist. */
function createUser(context: Context): KnownUser {
  const { world, account, fields } = context;
  if (!/^1[3-9]\d{9}$/.test(fields.phone)) refuse('手机号格式错误');
  if (userByPhone(world, account.customerId, fields.phone)) refuse('该手机号的用户已存在');
  const { userName, phone, gender, wechat, address, remark, labelList } = fields;
  const townCode = regionIn(fields);
  const user = findOrAddUser(world, {
    userName,
    phone,
    gender,
    wechat,
    address,
    remark,
    townCode,
    labelList,
    custInfoId: account.customerId,
    shopInfoId: Number(fields.shopInfoId),
    sourceId: Number(fields.sourceId),
    specialActivityInfoId: fields.specialActivityInfoId,
    compassHouseTaskId: Number(fields.compassHouseTaskId) || undefined,
    followPeople: account.account,
    creator: account.userName,
  });
  const detailList = fields.productList
    ?.filter(({ spartId }: Fields) => spartId)
    .map(({ planBuyTime, ...line }: Fields) => ({ ...line, planBuyTimeStr: planBuyTime }));
  if (detailList?.length)
    addOpportunity(world, account, {
      userId: user.id,
      address: address ?? '',
      townCode,
      detailList,
    });
  return user;
}

/** Two requests report success in `type`. */
const successAnswer = (text: string) => Response.json({ type: 'success', text });

export const potentialUserFamily = [
  ...main({
    'POST /fast/potential/shopPotentialUser/page.nd': ({ world, account, fields }) => {
      const user = userByPhone(world, account.customerId, fields.phone);
      return { code: '0', list: user ? [userOf(world, user)] : [] };
    },
    'GET /fast/potential/shopPotentialUser/page.nd': context => {
      const { world, fields } = context;
      const rows = ownUsers(context)
        .map(user => ({ user, record: userOf(world, user) }))
        .filter(({ user, record }) => matchesFilters(context, fields, user, record))
        .map(({ user, record }) => ({
          ...record,
          userId: user.id,
          followPeople: record.followPeopleName,
          followPeopleAccount: user.followPeople,
          intentionProductNum: opportunitiesOf(world, user).length,
        }))
        .sort((a, b) =>
          fields.orderBy === 't.sort' ? b.intentionProductNum - a.intentionProductNum : 0,
        );
      const { list, totalPage } = page(rows, fields);
      return { list, totalPages: totalPage };
    },
    'GET /fast/userReport/shopPotentialCustNum.nd': context => {
      const { world, fields } = context;
      const [from, to] = `${fields.inCreatedDate || '_'}`.split('_');
      const users = ownUsers(context).filter(({ createDateStr }) =>
        isWithin(createDateStr, from, to),
      );
      const withOpportunities = users.filter(user => opportunitiesOf(world, user).length);
      const countBuyers = (people: KnownUser[]) =>
        people.filter(user => userOf(world, user).userTypeName === '成交用户').length;
      const userNum = users.length;
      return {
        list: [
          {
            userNum,
            transactionUserNum: countBuyers(users),
            potentialUserNum: withOpportunities.length,
            conversionNum: countBuyers(withOpportunities),
          },
        ],
      };
    },
    'POST /shopPotentialUser/getUser.nd': context => ({
      // The real back end may leave out the id.
      data: { ...userOf(context.world, userBy(context, context.fields.userId)), id: undefined },
    }),
    'POST /shopPotentialUser/saveShopPotentialUser.nd': context => {
      createUser(context);
      return successAnswer('新增成功');
    },
    'POST /shopPotentialUser/updateShopPotentialUser.nd': context => {
      const { id, custInfoId, sourceId, ...changes } = context.fields;
      const user = userBy(context, id);
      if (!changes.followPeople) refuse('请选择跟进人');
      const townCode = regionIn(changes) ?? user.townCode;
      Object.assign(user, changes, { townCode, modifyDateStr: timeIn(context.world) });
      if (sourceId) user.sourceId = Number(sourceId);
      return successAnswer('修改成功');
    },
    'GET /fast/userReport/custAccountIdDict.nd': ({ world, account }) => ({
      list: world.accounts
        .filter(user => user.customerId === account.customerId && user.status === 'active')
        .map(({ userName: name, account: code }) => ({ code, name })),
    }),

    'POST /shopPotentialLabel/findList.nd': ({ world }) => ({ data: world.userLabels }),
    'POST /shopPotentialSource/findList.nd': ({ world }) => ({ data: world.userSources }),
    'POST /shopPotentialLabel/saveInfo.nd': ({ world, fields }) => {
      if (world.userLabels.some(({ label }) => label === fields.label)) refuse('标签已存在');
      const id = world.nextId();
      world.userLabels.push({ id, label: fields.label });
      return { data: id };
    },
    'POST /shopPotentialSource/saveInfo.nd': ({ world, fields }) => {
      if (world.userSources.some(({ source }) => source === fields.source)) refuse('来源已存在');
      const id = world.nextId();
      world.userSources.push({ id, source: fields.source });
      return { data: id };
    },
  }),
  ...relayed({
    queryNotReadMessageNumber: ({ world, account }) => waitingLeads(world, account),
  }),
];
