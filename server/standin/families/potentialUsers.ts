import type { PotentialUser } from '../../../app/api/records/potentialUsers';
import { isWithin, timeIn } from '../dates';
import { type Context, type Fields, main, page, refuse, terminal } from '../kit';
import { dictionary } from '../world/dictionaries';
import { waitingLeads } from '../world/notices';
import { addOpportunity, opportunitiesOf } from '../world/opportunities';
import { findOrAddUser, type KnownUser, userByPhone, userOf } from '../world/potentialUsers';

export const ownUsers = ({ world, account }: Pick<Context, 'world' | 'account'>) =>
  world.potentialUsers.filter(({ custInfoId }) => custInfoId === account.customerId);

export const userBy = (ask: Context, id: unknown) =>
  ownUsers(ask).find(user => `${user.id}` === `${id}`) ?? refuse('用户不存在');

/** The name behind a code of the general dictionary. */
export const named = (pid: number, wanted: unknown) =>
  dictionary(pid).find(({ code }) => `${code}` === `${wanted}`)?.name;

const holds = (text: unknown, typed: unknown) => `${text ?? ''}`.includes(`${typed ?? ''}`);

/** Whether a person matches the filters of a list. */
function fits({ world }: Context, fields: Fields, user: KnownUser, shown: PotentialUser) {
  const hopes = opportunitiesOf(world, user).flatMap(({ detailList }) => detailList);
  const task = world.communities.tasks.find(({ taskId }) => taskId === user.compassHouseTaskId);
  const home = world.homes.find(({ userId }) => userId === user.id);
  const [from, to] = `${fields.inCreatedDate || '_'}`.split('_');
  return (
    holds(user.userName, fields.userName) &&
    holds(user.phone, fields.phone) &&
    holds(home?.community, fields.community) &&
    holds(shown.specialActivityName, fields.specialActivityName) &&
    holds(task?.name, fields.taskName) &&
    holds(shown.followPeopleName, fields.followPeople) &&
    holds(
      shown.userLableList?.map(({ labelName }) => labelName),
      fields.label,
    ) &&
    (!fields.shopInfoId || `${user.shopInfoId}` === fields.shopInfoId) &&
    (!fields.spartId || hopes.some(({ spartId }) => spartId === fields.spartId)) &&
    (!fields.buyPowerId ||
      hopes.some(({ budget }) => budget === named(14927471376, fields.buyPowerId))) &&
    (!fields.userTypeId || shown.userTypeName === named(14927471377, fields.userTypeId)) &&
    isWithin(user.createDateStr, from, to)
  );
}

/** The town, or what is known above it. */
const regionIn = ({ townCode, districtCode, cityCode, provinceCode }: Fields) =>
  townCode || districtCode || cityCode || provinceCode;

/** Creates a person's record from the form; each phone number can exist only once. */
function enter(ask: Context): KnownUser {
  const { world, account, fields } = ask;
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

/** These two requests report success in a field of their own. */
const saved = (text: string) => Response.json({ type: 'success', text });

export const potentialUserFamily = [
  ...main({
    'POST /fast/potential/shopPotentialUser/page.nd': ({ world, account, fields }) => {
      const known = userByPhone(world, account.customerId, fields.phone);
      return { code: '0', list: known ? [userOf(world, known)] : [] };
    },
    'GET /fast/potential/shopPotentialUser/page.nd': ask => {
      const { world, fields } = ask;
      const rows = ownUsers(ask)
        .map(user => ({ user, shown: userOf(world, user) }))
        .filter(({ user, shown }) => fits(ask, fields, user, shown))
        .map(({ user, shown }) => ({
          ...shown,
          userId: user.id,
          followPeople: shown.followPeopleName,
          followPeopleAccount: user.followPeople,
          intentionProductNum: opportunitiesOf(world, user).length,
        }))
        .sort((a, b) =>
          fields.orderBy === 't.sort' ? b.intentionProductNum - a.intentionProductNum : 0,
        );
      const { list, totalPage } = page(rows, fields);
      return { list, totalPages: totalPage };
    },
    'GET /fast/userReport/shopPotentialCustNum.nd': ask => {
      const { world, fields } = ask;
      const [from, to] = `${fields.inCreatedDate || '_'}`.split('_');
      const users = ownUsers(ask).filter(({ createDateStr }) => isWithin(createDateStr, from, to));
      const hoping = users.filter(user => opportunitiesOf(world, user).length);
      const bought = (known: KnownUser[]) =>
        known.filter(user => userOf(world, user).userTypeName === '成交用户').length;
      const userNum = users.length;
      return {
        list: [
          {
            userNum,
            transactionUserNum: bought(users),
            potentialUserNum: hoping.length,
            conversionNum: bought(hoping),
          },
        ],
      };
    },
    'POST /shopPotentialUser/getUser.nd': ask => ({
      data: userOf(ask.world, userBy(ask, ask.fields.userId)),
    }),
    'POST /shopPotentialUser/saveShopPotentialUser.nd': ask => {
      enter(ask);
      return saved('新增成功');
    },
    'POST /shopPotentialUser/updateShopPotentialUser.nd': ask => {
      const { id, custInfoId, sourceId, ...sent } = ask.fields;
      const user = userBy(ask, id);
      if (!sent.followPeople) refuse('请选择跟进人');
      const townCode = regionIn(sent) ?? user.townCode;
      Object.assign(user, sent, { townCode, modifyDateStr: timeIn(ask.world) });
      if (sourceId) user.sourceId = Number(sourceId);
      return saved('修改成功');
    },
    'GET /fast/userReport/custAccountIdDict.nd': ({ world, account }) => ({
      list: world.accounts
        .filter(known => known.customerId === account.customerId && known.status === 'active')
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
  ...terminal({
    queryNotReadMessageNumber: ({ world, account }) => waitingLeads(world, account),
  }),
];
