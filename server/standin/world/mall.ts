import dayjs from 'dayjs';
import { hoursSince, time } from '../dates';
import { type Fields, refuse } from '../kit';
import { remember, type World } from './';
import { type Traded, tally, traded } from './figures';
import type { Store } from './stores';

/** A store's account in the mall. */
export interface MallShop {
  storeId: number;
  /** Its payment details are reviewed before the shop opens. */
  state: 'new' | 'reviewed' | 'open';
  payee?: { stated: Fields; at: string };
  card: boolean;
  payPassword: boolean;
  /** In yuan. */
  withdrawn: number;
  /** "1": it disposes of old appliances itself, "2": a collector fetches them. */
  recyclingType: string;
  /** The accounts that have proved that they may use the shop. */
  entered: string[];
  lastLogin?: string;
}

/** Notices from headquarters to the shops, by kind. */
export const articleKinds = [
  { id: 13501, typeId: 1, name: '操作指导教程' },
  { id: 13502, typeId: 2, name: '活动通知' },
  { id: 13503, typeId: 3, name: 'O2O公告' },
  { id: 13504, typeId: 4, name: '结算通知' },
  { id: 13505, typeId: 5, name: '常见问题' },
];

interface Article {
  id: number;
  menuId: number;
  name: string;
  orgName?: string;
  /** A page of the mall about it. */
  url?: string;
  content: string;
  updatedAt: string;
  /** The shops that have read it. */
  readBy: number[];
}

declare module './' {
  interface World {
    mall: { shops: MallShop[]; sessions: Map<string, number>; articles: Article[] };
  }
}

const seeds: [menuId: number, name: string, days: number, more?: Partial<Article>][] = [
  [13502, '双旦促销活动报名通知', 1, { orgName: '电商运营部', url: 'Activity?id=1' }],
  [13502, '春季换新补贴活动说明', 9, { orgName: '电商运营部' }],
  [13503, '商城系统升级公告', 3],
  [13504, '上月佣金已结算，请及时提现', 5, { orgName: '财务部', url: 'BillFlow' }],
  [13501, '如何处理退款申请', 30],
  [13501, '如何修改店铺信息', 60],
  [13505, '为什么提现还没有到账？', 45],
];

/** This one still has to be opened. */
const planned = 700202;

/** Every third sale to an end user was made in the mall, if the store has a shop there. */
function sellOnline(world: World, storeId: number) {
  const sold = world.orders.filter(
    order => order.storeId === storeId && !order.customerId && order.done.shipped,
  );
  for (const [nth, order] of sold.entries()) if (nth % 3 === 0) order.dataSource ??= 'O2O';
}

const shopOf = (storeId: number, open: boolean): MallShop => ({
  storeId,
  state: open ? 'open' : 'new',
  card: open,
  payPassword: open,
  withdrawn: 0,
  recyclingType: '2',
  entered: ['demo01'],
});

remember('mall', world => {
  const open = world.stores.filter(store => store.isExclusiveShop).map(({ id }) => id);
  for (const id of open) sellOnline(world, id);
  return {
    shops: [...open.map(id => shopOf(id, true)), shopOf(planned, false)],
    sessions: new Map(),
    articles: seeds.map(([menuId, name, days, more], at) => ({
      id: 880 + at,
      menuId,
      name,
      updatedAt: time(world, -24 * days),
      content: `<p>各位店主：</p><p>${name}。详情请咨询在线客服。</p><img src="/picture.svg"><p><a href="/BillFlow">查看我的账单</a></p>`,
      // Notices older than a week are read.
      readBy: days > 7 ? world.stores.map(({ id }) => id) : [],
      ...more,
    })),
  };
});

/** A review takes a day. */
function reviewed(world: World) {
  for (const shop of world.mall.shops)
    if (shop.state === 'reviewed' && shop.payee && hoursSince(world, shop.payee.at) >= 24)
      shop.state = 'open';
  return world.mall.shops;
}

export const shopsOf = (world: World, customerId: unknown) =>
  reviewed(world).flatMap(shop => {
    const store = world.stores.find(({ id }) => id === shop.storeId);
    return store && `${store.customerId}` === `${customerId}` ? [{ shop, store }] : [];
  });

/** The shop for which a session of the mall was opened. */
export function shopIn(world: World, msid: unknown) {
  const storeId = world.mall.sessions.get(`${msid}`);
  const shop = reviewed(world).find(shop => shop.storeId === storeId);
  const store = world.stores.find(({ id }) => id === storeId);
  return shop && store ? { shop, store } : refuse('商城登录已失效，请重新登录');
}

export function enterMall(world: World, { kdvShopId, kdvAccount }: Fields, msid: string) {
  const store = world.stores.find(({ kdvCode }) => kdvCode === kdvShopId);
  const shop = world.mall.shops.find(({ storeId }) => storeId === store?.id);
  if (!store || !shop) return undefined;
  world.mall.sessions.set(msid, store.id);
  for (const own of shopsOf(world, store.customerId)) delete own.shop.lastLogin;
  shop.lastLogin = time(world);
  if (kdvAccount && !shop.entered.includes(kdvAccount)) shop.entered.push(kdvAccount);
  return store;
}

/** A shop enters its payment details; those under review can't be changed. */
export function statePayee(world: World, msid: unknown, stated: Fields) {
  const { shop } = shopIn(world, msid);
  if (shop.state !== 'new') refuse('店铺收款与开票信息已提交，请勿重复提交');
  shop.payee = { stated, at: time(world) };
  shop.state = 'reviewed';
}

/** What a shop sold in the mall between two days. */
const soldOnline = (world: World, store: Store, from = '', to = '9'): Traded[] =>
  traded(world, store.customerId, 'retail', { from, to }).filter(
    ({ order }) => order.dataSource === 'O2O' && order.storeId === store.id,
  );

/** The mall pays out the buyers' money after a week. */
export function walletOf(world: World, { shop, store }: ReturnType<typeof shopIn>) {
  const settled = time(world, -24 * 7);
  const all = tally(soldOnline(world, store)).amount;
  const due = tally(soldOnline(world, store, '', settled)).amount;
  return { usable: due - shop.withdrawn, unsettled: all - due, all: all - shop.withdrawn };
}

/** For each sale the mall pays the dealer a commission, and a reward for new members. */
const shares = { Rebate: 0.03, Reward: 0.01 };

/** The mall's payments to some shops: this month's, all so far, and the open ones. */
export function settlementOf(world: World, stores: Store[]) {
  const sold = (from: string, to = '9') =>
    stores.reduce((sum, store) => sum + tally(soldOnline(world, store, from, to)).amount, 0);
  const [thisMonth, lastMonth] = [0, 1].map(ago =>
    dayjs(time(world)).startOf('month').subtract(ago, 'month').format('YYYY-MM'),
  ) as [string, string];
  const part = (amount: number, share: number) => (amount * share).toFixed(2);
  const both = shares.Rebate + shares.Reward;
  const of = (month: string) => sold(month, month);
  return {
    lastMonthTotalFee: part(of(lastMonth), both),
    thisMonthTotalFee: part(of(thisMonth), both),
    ...Object.fromEntries(
      Object.entries(shares).flatMap(([name, share]) => [
        [`lastMonth${name}`, part(of(lastMonth), share)],
        [`thisMonth${name}`, part(of(thisMonth), share)],
        [`waitSettle${name}`, part(sold(lastMonth), share)],
      ]),
    ),
    sumAlreadyRebateFee: part(sold('') - sold(lastMonth), shares.Rebate),
    yearSaleFee: sold(thisMonth.slice(0, 4)).toFixed(2),
    monthSaleFee: of(thisMonth).toFixed(2),
  };
}
