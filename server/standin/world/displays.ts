import dayjs from 'dayjs';
import { day, hoursSince, timeIn } from '../dates';
import { refuse } from '../kit';
import { image, text } from '../picture';
import { addToWorld, type World } from './';
import type { Customer } from './accounts';
import { salesOf } from './orders';
import { type Product, productOf } from './products';
import { type Repair, reportRepair } from './repairs';
import type { Store } from './stores';

/** A machine on display in a store, and its status. */
export interface Display {
  id: number;
  /** The number of its work order. */
  code: string;
  customerId: number;
  storeId: number;
  productId: number;
  /** Bought for the display at a special price, so it needs no approval. */
  direct: boolean;
  machineSn: string;
  picture?: string;
  subsidised: boolean;
  created: string;
  state: 'waiting' | 'asked' | 'shown' | 'rejected' | 'failed';
  failureReason?: string;
  removalRequestedAt?: string;
  from: string;
  until: string;
}

declare module './' {
  interface World {
    displays: Display[];
  }
}

/** Hours until the maker has approved a display, and until a removed machine is gone. */
const decisionHours = 24;

export const isRemoved = (world: World, { removalRequestedAt }: Display) =>
  !!removalRequestedAt && hoursSince(world, removalRequestedAt) >= decisionHours;

/** The back end's code for the state. Requests are approved after a day. */
export function stateCodeOf(world: World, { state, created }: Display) {
  const isApproved = state === 'asked' && hoursSince(world, created) >= decisionHours;
  const codes = { waiting: 'DYJ', asked: 'SHZ', shown: 'YWC', rejected: 'YBH', failed: 'TJSB' };
  return codes[isApproved ? 'shown' : state];
}

const displayByCode = (world: World, code: unknown) =>
  world.displays.find(display => display.code === `${code}`) ?? refuse('样机工单不存在');

/** Refuses machines that are already on display, and invalid codes. */
export function checkMachine(world: World, machineSn: string, model: string, except?: unknown) {
  if (machineSn.length < 8) refuse(`条码${machineSn}与型号${model}不匹配`);
  if (world.displays.some(display => display.machineSn === machineSn && display.code !== except))
    refuse(`条码${machineSn}已上样`);
}

type Sent = Pick<Display, 'machineSn' | 'picture'>;

function createDisplay(
  world: World,
  store: Store,
  product: Product,
  { machineSn, picture }: Sent,
  overrides: Partial<Display>,
): Display {
  const id = world.nextId();
  const display: Display = {
    id,
    code: `YJ${id}`,
    customerId: store.customerId,
    storeId: store.id,
    productId: product.id,
    direct: false,
    machineSn,
    picture,
    subsidised: id % 2 === 0,
    created: timeIn(world),
    state: 'asked',
    from: day(),
    until: day(dayjs().add(180, 'day')),
    ...overrides,
  };
  world.displays.unshift(display);
  return display;
}

/** Requests the display of some models. Stores in small towns need no approval. */
export function requestDisplay(world: World, store: Store, models: (Sent & { model: string })[]) {
  for (const { model, ...sent } of models) {
    const product =
      world.products.find(product => product.model === model) ?? refuse(`型号${model}不存在`);
    if (sent.machineSn) checkMachine(world, sent.machineSn, model);
    createDisplay(world, store, product, sent, { state: store.isSinkShop ? 'shown' : 'asked' });
  }
}

/** Puts a machine on display that was bought for this. */
export function putOnDisplay(world: World, code: unknown, machine: Sent) {
  const display = displayByCode(world, code);
  if (!['waiting', 'rejected'].includes(display.state)) refuse('该样机已上样');
  checkMachine(world, machine.machineSn, productOf(world, display.productId).model, display.code);
  // If the picture isn't changed, the app sends its name, which is the number of the work order.
  const picture = machine.picture === `${display.code}.png` ? display.picture : machine.picture;
  Object.assign(display, { ...machine, picture, state: 'shown', failureReason: undefined });
}

export function removeDisplays(world: World, codes: unknown[]) {
  const displays = codes.map(code => displayByCode(world, code));
  if (displays.some(({ removalRequestedAt }) => removalRequestedAt)) refuse('该样机正在撤样');
  // A new request replaces one that has failed.
  for (const display of displays)
    Object.assign(display, {
      state: 'shown',
      failureReason: undefined,
      removalRequestedAt: timeIn(world),
    });
}

/** Cancels a request that the maker's systems couldn't process. */
export function cancelRequest(world: World, code: unknown) {
  const display = displayByCode(world, code);
  if (display.state !== 'failed') refuse('该任务不能终止');
  world.displays = world.displays.filter(other => other !== display);
}

/** Whether a store has at least one of a model on display. */
export const isShown = (world: World, storeId: number, { model }: Product) =>
  world.displays.some(
    display => display.storeId === storeId && productOf(world, display.productId).model === model,
  );

const ago = (days: number) => day(dayjs().subtract(days, 'day'));

const seeds: Partial<Display>[] = [
  { state: 'waiting', machineSn: '' },
  { state: 'shown', from: ago(200), until: ago(20) },
  { state: 'shown', from: ago(190), until: ago(10) },
  { state: 'shown', from: ago(60), until: ago(-120) },
  { state: 'rejected', failureReason: '效果图不清晰，请重新拍摄' },
  { state: 'failed', failureReason: '样机系统接口超时' },
  { state: 'asked' },
];

const photo = (name: string) => image(300, 300, '#DDE9E8', text(name, 36, '#4F7573'));

addToWorld('displays', world => {
  world.displays = [];
  const range = world.products.filter(({ unpriced }) => !unpriced);
  const hasSales = ({ customerId }: Store) => salesOf(world, customerId).length > 0;
  for (const [index, store] of world.stores.filter(hasSales).entries())
    for (const direct of [true, false])
      for (const [seedIndex, seed] of seeds.entries()) {
        const product = range[(index * 7 + seedIndex * 5 + (direct ? 3 : 0)) % range.length];
        if (!product || (!direct && seed.state === 'waiting')) continue;
        const machineSn = `LY${store.id}${direct ? 1 : 2}${seedIndex}0${product.id}`;
        const machine = { machineSn, picture: photo(product.model) };
        createDisplay(world, store, product, machine, { direct, ...seed });
      }
  seedRepairs(world);
  return world.displays;
});

const complaints: [hours: number, describe: string, more: Partial<Repair>][] = [
  [300, '门体变形', {}],
  [40, '显示屏不亮', { rejected: '请补充机身铭牌照片' }],
  [20, '抽屉滑轨断裂', {}],
];

function seedRepairs(world: World) {
  for (const { id, legalPerson } of world.customers) {
    const displays = world.displays.filter(
      display =>
        display.customerId === id && display.state === 'shown' && !display.removalRequestedAt,
    );
    for (const [index, [hours, describe, overrides]] of complaints.entries()) {
      const display = displays[index * 2];
      if (!display) continue;
      world.ahead = -hours;
      const person = { userName: legalPerson, userPhone: '13800000001' };
      Object.assign(
        reportDisplayRepair(world, display, { ...person, describe, scripUrl: '' }),
        overrides,
      );
    }
  }
  world.ahead = 0;
}

/** Reports a repair of a machine on display, and replaces an earlier report that was rejected. */
export function reportDisplayRepair(
  world: World,
  { id, customerId, storeId, productId, machineSn, from }: Display,
  repairFields: Pick<Repair, 'userName' | 'userPhone' | 'describe' | 'scripUrl'> & Partial<Repair>,
) {
  const store = world.stores.find(store => store.id === storeId);
  world.repairs = world.repairs.filter(repair => repair.displayId !== id || !repair.rejected);
  return reportRepair(world, {
    customerId,
    storeId,
    displayId: id,
    machineSn,
    type: 2,
    bought: from,
    userAddress: store?.address ?? '',
    town: store?.townCode,
    product: productOf(world, productId).model,
    day: day(dayjs().add(1, 'day')),
    range: 1,
    ...repairFields,
  });
}

export const storeOf = (world: World, { id }: Customer, code: unknown) =>
  world.stores.find(store => store.customerId === id && store.code === `${code}`) ??
  refuse('门店不存在');
