import dayjs from 'dayjs';
import { day, hoursSince, time } from '../dates';
import { refuse } from '../kit';
import { image, text } from '../picture';
import { remember, type World } from './';
import type { Customer } from './accounts';
import { salesOf } from './orders';
import { type Product, productOf } from './products';
import { type Repair, report } from './repairs';
import type { Store } from './stores';

/** A machine on display in a store, and its status. */
export interface Display {
  id: number;
  /** The number of its work order. */
  code: string;
  customerId: number;
  storeId: number;
  productId: number;
  /** Bought for the display, at a special price: it needs no approval. */
  direct: boolean;
  machineSn: string;
  picture?: string;
  subsidised: boolean;
  created: string;
  state: 'waiting' | 'asked' | 'shown' | 'rejected' | 'failed';
  why?: string;
  /** When the store asked to remove it. */
  leaving?: string;
  from: string;
  until: string;
}

declare module './' {
  interface World {
    displays: Display[];
  }
}

/** Hours until the maker agrees, and until a removed machine is gone. */
const decided = 24;

export const hasGone = (world: World, { leaving }: Display) =>
  !!leaving && hoursSince(world, leaving) >= decided;

/** The back end's code for its state; the maker agrees after a day. */
export function codeOf(world: World, { state, created }: Display) {
  const agreed = state === 'asked' && hoursSince(world, created) >= decided;
  const codes = { waiting: 'DYJ', asked: 'SHZ', shown: 'YWC', rejected: 'YBH', failed: 'TJSB' };
  return codes[agreed ? 'shown' : state];
}

const find = (world: World, code: unknown) =>
  world.displays.find(one => one.code === `${code}`) ?? refuse('样机工单不存在');

/** A machine can be on display only once, and its code must fit the model. */
export function checkMachine(world: World, machineSn: string, model: string, except?: unknown) {
  if (machineSn.length < 8) refuse(`条码${machineSn}与型号${model}不匹配`);
  if (world.displays.some(one => one.machineSn === machineSn && one.code !== except))
    refuse(`条码${machineSn}已上样`);
}

type Sent = Pick<Display, 'machineSn' | 'picture'>;

function put(
  world: World,
  store: Store,
  product: Product,
  { machineSn, picture }: Sent,
  more: Partial<Display>,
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
    created: time(world),
    state: 'asked',
    from: day(),
    until: day(dayjs().add(180, 'day')),
    ...more,
  };
  world.displays.unshift(display);
  return display;
}

/** Asks to put models on display. Stores in small towns need no approval. */
export function askToShow(world: World, store: Store, models: (Sent & { model: string })[]) {
  for (const { model, ...sent } of models) {
    const product = world.products.find(one => one.model === model) ?? refuse(`型号${model}不存在`);
    if (sent.machineSn) checkMachine(world, sent.machineSn, model);
    put(world, store, product, sent, { state: store.isSinkShop ? 'shown' : 'asked' });
  }
}

/** Puts a machine on display that was bought for it. */
export function show(world: World, code: unknown, sent: Sent) {
  const display = find(world, code);
  if (!['waiting', 'rejected'].includes(display.state)) refuse('该样机已上样');
  checkMachine(world, sent.machineSn, productOf(world, display.productId).model, display.code);
  // The former picture is named after its work order.
  const picture = sent.picture === `${display.code}.png` ? display.picture : sent.picture;
  Object.assign(display, { ...sent, picture, state: 'shown', why: undefined });
}

export function putAway(world: World, codes: unknown[]) {
  const displays = codes.map(code => find(world, code));
  if (displays.some(({ leaving }) => leaving)) refuse('该样机正在撤样');
  // Those that failed before are tried again.
  for (const display of displays)
    Object.assign(display, { state: 'shown', why: undefined, leaving: time(world) });
}

/** Cancels a request that the maker's systems couldn't process. */
export function callOff(world: World, code: unknown) {
  const display = find(world, code);
  if (display.state !== 'failed') refuse('该任务不能终止');
  world.displays = world.displays.filter(one => one !== display);
}

/** Whether a store has at least one of a model on display. */
export const isShown = (world: World, storeId: number, { model }: Product) =>
  world.displays.some(
    one => one.storeId === storeId && productOf(world, one.productId).model === model,
  );

const ago = (days: number) => day(dayjs().subtract(days, 'day'));

const seeds: Partial<Display>[] = [
  { state: 'waiting', machineSn: '' },
  { state: 'shown', from: ago(200), until: ago(20) },
  { state: 'shown', from: ago(190), until: ago(10) },
  { state: 'shown', from: ago(60), until: ago(-120) },
  { state: 'rejected', why: '效果图不清晰，请重新拍摄' },
  { state: 'failed', why: '样机系统接口超时' },
  { state: 'asked' },
];

const photo = (name: string) => image(300, 300, '#DDE9E8', text(name, 36, '#4F7573'));

remember('displays', world => {
  world.displays = [];
  const range = world.products.filter(({ unpriced }) => !unpriced);
  const sells = ({ customerId }: Store) => salesOf(world, customerId).length > 0;
  for (const [nth, store] of world.stores.filter(sells).entries())
    for (const direct of [true, false])
      for (const [at, seed] of seeds.entries()) {
        const product = range[(nth * 7 + at * 5 + (direct ? 3 : 0)) % range.length];
        if (!product || (!direct && seed.state === 'waiting')) continue;
        const machineSn = `LY${store.id}${direct ? 1 : 2}${at}0${product.id}`;
        const sent = { machineSn, picture: photo(product.model) };
        put(world, store, product, sent, { direct, ...seed });
      }
  complain(world);
  return world.displays;
});

const complaints: [hours: number, describe: string, more: Partial<Repair>][] = [
  [300, '门体变形', {}],
  [40, '显示屏不亮', { rejected: '请补充机身铭牌照片' }],
  [20, '抽屉滑轨断裂', {}],
];

/** Machines on display can need a repair, too. */
function complain(world: World) {
  for (const { id, legalPerson } of world.customers) {
    const shown = world.displays.filter(
      one => one.customerId === id && one.state === 'shown' && !one.leaving,
    );
    for (const [at, [hours, describe, more]] of complaints.entries()) {
      const display = shown[at * 2];
      if (!display) continue;
      world.ahead = -hours;
      const person = { userName: legalPerson, userPhone: '13800000001' };
      Object.assign(reportDisplay(world, display, { ...person, describe, scripUrl: '' }), more);
    }
  }
  world.ahead = 0;
}

/** Reports a repair of a machine on display. One that the maker has rejected is reported anew. */
export function reportDisplay(
  world: World,
  { id, customerId, storeId, productId, machineSn, from }: Display,
  told: Pick<Repair, 'userName' | 'userPhone' | 'describe' | 'scripUrl'> & Partial<Repair>,
) {
  const store = world.stores.find(one => one.id === storeId);
  world.repairs = world.repairs.filter(one => one.displayId !== id || !one.rejected);
  return report(world, {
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
    ...told,
  });
}

export const storeOf = (world: World, { id }: Customer, code: unknown) =>
  world.stores.find(one => one.customerId === id && one.code === `${code}`) ?? refuse('门店不存在');
