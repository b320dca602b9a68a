/*
 * Keeps end users' homes and their appliances in `world.homes`. New and changed homes both go
 * through `saveHome`, which the seeding uses too, and `homeBy` finds one again by its id.
 */
import type { CustomerHome } from '../../../app/api/records/potentialUsers';
import { timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Account } from './accounts';
import type { KnownUser } from './potentialUsers';

/** An end user's home with its appliances. */
type KnownHome = CustomerHome & { userId: number };

declare module './' {
  interface World {
    homes: KnownHome[];
  }
}

/**
 * Ids are compared as text, so 7 and "7" find the same home.
 */
export const homeBy = (world: World, id: unknown) =>
  world.homes.find(home => `${home.id}` === `${id}`) ?? refuse('房屋不存在');

/** Saves a home, and replaces its appliances by those in the request. */
export function saveHome(
  world: World,
  { userName: creator }: Account,
  form: Fields,
  storedHome?: CustomerHome,
) {
  if (!form.address) refuse('请填写详细地址');
  // Later spreads win: the form overrides stored fields, but `id` comes last and can't be changed
  // by it. An appliance's own creator and date override the defaults, while `spartName` is looked
  // up from `spartId`.
  const home = {
    ...storedHome,
    ...form,
    id: storedHome?.id ?? world.nextId(),
    userId: Number(form.userId),
    hourseProductDtoList: form.hourseProductDtoList?.map((machine: Fields) => ({
      creator,
      createdDateStr: timeIn(world),
      ...machine,
      spartName: world.materialGroups.find(({ id }) => `${id}` === `${machine.spartId}`)?.name,
    })),
  } as KnownHome;
  // The saved home moves to the front, and its older entry is dropped, so an id occurs once.
  world.homes = [home, ...world.homes.filter(({ id }) => id !== home.id)];
}

addToWorld('homes', world => {
  world.homes = [];
  const [seller] = world.accounts;
  const addHome = ({ id, townCode }: KnownUser, address: string) =>
    seller &&
    saveHome(world, seller, {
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
    if (user.custInfoId === 501 && user.townCode) addHome(user, '香港东路88号2号楼2单元1102');
  // `saveHome` assigns a new array each time, so the list is read again here.
  return world.homes;
});
