import type { PotentialUser } from '../../../app/api/records/potentialUsers';
import { hoursSince, timeIn } from '../dates';
import type { World } from './';
import { salesOf } from './orders';
import { regionOf } from './regions';

/** An end user in a dealer's customer list. Each phone number exists only once. */
export type KnownUser = Pick<
  PotentialUser,
  | 'userName'
  | 'phone'
  | 'address'
  | 'remark'
  | 'wechat'
  | 'compassHouseTaskId'
  | 'specialActivityInfoId'
  | 'followPeople'
  | 'creator'
  | 'modifyDateStr'
> & {
  id: number;
  custInfoId: number;
  shopInfoId: number;
  gender: '1' | '2';
  sourceId: number;
  labelList: number[];
  /** The code of the region above if the town isn't known. */
  townCode?: string;
  createDateStr: string;
};

type NewUser = Pick<KnownUser, 'custInfoId' | 'shopInfoId' | 'userName' | 'phone'> &
  Partial<KnownUser>;

export const userByPhone = (world: World, dealer: number, called: unknown) =>
  world.potentialUsers.find(
    ({ custInfoId, phone }) => custInfoId === dealer && phone === `${called}`,
  );

/** Finds a customer by the phone number, or adds a new one. */
export function findOrAddUser(world: World, newUser: NewUser): KnownUser {
  const existing = userByPhone(world, newUser.custInfoId, newUser.phone);
  if (existing) return existing;
  const user: KnownUser = {
    id: world.nextId(),
    gender: '2',
    sourceId: 5007684,
    labelList: [],
    createDateStr: timeIn(world),
    ...newUser,
  };
  world.potentialUsers.unshift(user);
  return user;
}

export const ordersOfUser = (world: World, { custInfoId, phone }: KnownUser) =>
  salesOf(world, custInfoId).filter(order => order.phone === phone && !order.done.cancelled);

/** Days after which people who have bought nothing count as silent. */
const silentAfterDays = 60;

function typeOf(world: World, user: KnownUser) {
  if (ordersOfUser(world, user).length) return '成交用户';
  return hoursSince(world, user.createDateStr) > 24 * silentAfterDays ? '沉默用户' : '意向用户';
}

/** An end user with the field names that the app expects. */
export function userOf(world: World, user: KnownUser): PotentialUser & { genderName: string } {
  const store = world.stores.find(({ id }) => id === user.shopInfoId);
  const follower = world.accounts.find(({ account }) => account === user.followPeople);
  const activity = world.storeActivities?.find(({ id }) => id === user.specialActivityInfoId);
  return {
    ...user,
    ...regionOf(user.townCode),
    genderName: user.gender === '1' ? '男' : '女',
    sourceName: world.userSources.find(({ id }) => id === user.sourceId)?.source,
    userLableList: world.userLabels
      .filter(({ id }) => user.labelList.includes(id))
      .map(({ id, label }) => ({
        labelId: id,
        labelName: label,
        fontColor: '#E8F7F6',
        color: '#00857F',
      })),
    userTypeName: typeOf(world, user),
    memberGrade: Math.min(5, ordersOfUser(world, user).length),
    followPeopleName: follower?.userName,
    specialActivityName: activity?.sent.activityTheme,
    shopFullName: store?.name,
    shopKdvCode: store?.kdvCode,
  };
}
