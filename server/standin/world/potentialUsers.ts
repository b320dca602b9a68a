import type { PotentialUser } from '../../../app/api/records/potentialUsers';
import { time } from '../dates';
import type { World } from './';
import { salesOf } from './orders';
import { townNames } from './regions';

/** An end user whom a dealer's stores know: each phone number once. */
export type KnownUser = Pick<
  PotentialUser,
  'userName' | 'phone' | 'address' | 'remark' | 'compassHouseTaskId' | 'followPeople'
> & {
  id: number;
  custInfoId: number;
  shopInfoId: number;
  gender: '1' | '2';
  sourceId: number;
  labelList: number[];
  townCode?: string;
  createDateStr: string;
};

type Met = Pick<KnownUser, 'custInfoId' | 'shopInfoId' | 'userName' | 'phone'> & Partial<KnownUser>;

/** Somebody came, called or bought. */
export function meet(world: World, met: Met): KnownUser {
  const known = world.potentialUsers.find(
    ({ custInfoId, phone }) => custInfoId === met.custInfoId && phone === met.phone,
  );
  if (known) return known;
  const user: KnownUser = {
    id: world.nextId(),
    gender: '2',
    sourceId: 5007684,
    labelList: [],
    createDateStr: time(world),
    ...met,
  };
  world.potentialUsers.unshift(user);
  return user;
}

/** What an end user bought from the dealer that knows him. */
export const boughtBy = (world: World, { custInfoId, phone }: KnownUser) =>
  salesOf(world, custInfoId).filter(order => order.phone === phone && !order.done.cancelled);

/** An end user by the names of the lists, the detail and the order forms. */
export function userOf(world: World, user: KnownUser): PotentialUser & { genderName: string } {
  const { province, provinceId, city, cityId, county, countyId, town } = townNames(user.townCode);
  const store = world.stores.find(({ id }) => id === user.shopInfoId);
  return {
    ...user,
    ...{ provinceName: province, provinceCode: provinceId, cityName: city, cityCode: cityId },
    ...{ districtName: county, districtCode: countyId, townName: town },
    genderName: user.gender === '1' ? '男' : '女',
    sourceName: world.userSources.find(({ id }) => id === user.sourceId)?.source,
    userLableList: world.userLabels
      .filter(({ id }) => user.labelList.includes(id))
      .map(({ id, label }) => ({ labelId: id, labelName: label })),
    userTypeName: boughtBy(world, user).length ? '成交用户' : '意向用户',
    shopFullName: store?.name,
    shopKdvCode: store?.kdvCode,
  };
}
