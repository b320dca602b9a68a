import type { CustomerHome } from '../../../app/api/records/potentialUsers';
import { time } from '../dates';
import { type Fields, refuse } from '../kit';
import { remember, type World } from './';
import type { Account } from './accounts';
import type { KnownUser } from './potentialUsers';

/** An end user's home, with its machines. */
type KnownHome = CustomerHome & { userId: number };

declare module './' {
  interface World {
    homes: KnownHome[];
  }
}

export const homeBy = (world: World, id: unknown) =>
  world.homes.find(home => `${home.id}` === `${id}`) ?? refuse('房屋不存在');

/** Replaces the home's machines by those in the request. */
export function furnish(
  world: World,
  { userName: creator }: Account,
  sent: Fields,
  known?: CustomerHome,
) {
  if (!sent.address) refuse('请填写详细地址');
  const home = {
    ...known,
    ...sent,
    id: known?.id ?? world.nextId(),
    userId: Number(sent.userId),
    hourseProductDtoList: sent.hourseProductDtoList?.map((machine: Fields) => ({
      creator,
      createdDateStr: time(world),
      ...machine,
      spartName: world.materialGroups.find(({ id }) => `${id}` === `${machine.spartId}`)?.name,
    })),
  } as KnownHome;
  world.homes = [home, ...world.homes.filter(({ id }) => id !== home.id)];
}

remember('homes', world => {
  world.homes = [];
  const [seller] = world.accounts;
  const furnished = ({ id, townCode }: KnownUser, address: string) =>
    seller &&
    furnish(world, seller, {
      userId: id,
      townCode,
      address,
      community: '麦岛金岸',
      hourseTypeName: '三居室',
      hourseProductDtoList: [
        { spartId: '201', brand: '澜岳', product: 'BCD-500', productAge: 9, statusStr: '已成交' },
        { spartId: '205', brand: '其他', productAge: 6, remark: '屏幕有亮线' },
        { spartId: '203', product: '' },
      ],
    });
  for (const user of world.potentialUsers)
    if (user.custInfoId === 501 && user.townCode) furnished(user, '香港东路88号2号楼2单元1102');
  return world.homes;
});
