import dayjs from 'dayjs';
import { hoursSince, timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import { type TradedLine, totalsOf, tradedLines } from './figures';
import type { Store } from './stores';

export interface MallShop {
  storeId: number;
  /** "reviewed": its payment details are under review; the shop opens afterwards. */
  state: 'new' | 'reviewed' | 'open';
  payee?: { form: Fields; at: string };
  card: boolean;
  payPassword: boolean;
  /** In yuan. */
  withdrawn: number;
  /** "1": it disposes of old appliances itself, "2": a collector fetches them. */
  recyclingType: string;
  /** The accounts that have signed in to the shop. */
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

/** A store whose shop isn't open yet. */
const unopenedStore = 700202;

/** Marks every third sale of a store to end users as made in the mall. */
function sellOnline(world: World, storeId: number) {
  const soldOrders = world.orders.filter(
    order => order.storeId === storeId && !order.customerId && order.done.shipped,
  );
  for (const [index, order] of soldOrders.entries())
    if (index % 3 === 0) order.dataSource ??= 'O2O';
}

const shopOf = (storeId: number, isOpen: boolean): MallShop => ({
  storeId,
  state: isOpen ? 'open' : 'new',
  card: isOpen,
  payPassword: isOpen,
  withdrawn: 0,
  recyclingType: '2',
  entered: ['demo01'],
});

addToWorld('mall', world => {
  const openStores = world.stores.filter(store => store.isExclusiveShop).map(({ id }) => id);
  for (const id of openStores) sellOnline(world, id);
  return {
    shops: [...openStores.map(id => shopOf(id, true)), shopOf(unopenedStore, false)],
    sessions: new Map(),
    articles: seeds.map(([menuId, name, days, overrides], index) => ({
      id: 880 + index,
      menuId,
      name,
      updatedAt: timeIn(world, -24 * days),
      content: `<p>各位店主：</p><p>${name}。详情请咨询在线客服。</p><img src="/picture.svg"><p><a href="/BillFlow">查看我的账单</a></p>`,
      // Notices older than a week are read.
      readBy: days > 7 ? world.stores.map(({ id }) => id) : [],
      ...overrides,
    })),
  };
});

/** Opens the shops whose review has ended, after a day. */
function finishReviews(world: World) {
  for (const shop of world.mall.shops)
    if (shop.state === 'reviewed' && shop.payee && hoursSince(world, shop.payee.at) >= 24)
      shop.state = 'open';
  return world.mall.shops;
}

export const shopsOf = (world: World, customerId: unknown) =>
  finishReviews(world).flatMap(shop => {
    const store = world.stores.find(({ id }) => id === shop.storeId);
    return store && `${store.customerId}` === `${customerId}` ? [{ shop, store }] : [];
  });

export function shopOfSession(world: World, msid: unknown) {
  const storeId = world.mall.sessions.get(`${msid}`);
  const shop = finishReviews(world).find(shop => shop.storeId === storeId);
  const store = world.stores.find(({ id }) => id === storeId);
  return shop && store ? { shop, store } : refuse('商城登录已失效，请重新登录');
}

export function enterMall(world: World, { kdvShopId, kdvAccount }: Fields, msid: string) {
  const store = world.stores.find(({ kdvCode }) => kdvCode === kdvShopId);
  const shop = world.mall.shops.find(({ storeId }) => storeId === store?.id);
  if (!store || !shop) return undefined;
  world.mall.sessions.set(msid, store.id);
  for (const dealerShop of shopsOf(world, store.customerId)) delete dealerShop.shop.lastLogin;
  shop.lastLogin = timeIn(world);
  if (kdvAccount && !shop.entered.includes(kdvAccount)) shop.entered.push(kdvAccount);
  return store;
}

/** Saves a shop's payment details, which can't be changed afterwards. */
export function savePayee(world: World, msid: unknown, payeeData: Fields) {
  const { shop } = shopOfSession(world, msid);
  if (shop.state !== 'new') refuse('店铺收款与开票信息已提交，请勿重复提交');
  shop.payee = { form: payeeData, at: timeIn(world) };
  shop.state = 'reviewed';
}

/** A shop's sales in the mall between two days. */
const soldOnline = (world: World, store: Store, from = '', to = '9'): TradedLine[] =>
  tradedLines(world, store.customerId, 'retail', { from, to }).filter(
    ({ order }) => order.dataSource === 'O2O' && order.storeId === store.id,
  );

/** A shop's money in the mall. It can be withdrawn a week after the sale. */
export function walletOf(world: World, { shop, store }: ReturnType<typeof shopOfSession>) {
  const withdrawableUntil = timeIn(world, -24 * 7);
  const total = totalsOf(soldOnline(world, store)).amount;
  const settledAmount = totalsOf(soldOnline(world, store, '', withdrawableUntil)).amount;
  return {
    usable: settledAmount - shop.withdrawn,
    unsettled: total - settledAmount,
    all: total - shop.withdrawn,
  };
}

/** The dealer's share of each sale: a commission, and a reward for new members. */
const commissionRates = { Rebate: 0.03, Reward: 0.01 };

/** The mall's payments to some shops: for this month and the last one, in total, and open ones. */
export function settlementOf(world: World, stores: Store[]) {
  const amountSold = (from: string, to = '9') =>
    stores.reduce((sum, store) => sum + totalsOf(soldOnline(world, store, from, to)).amount, 0);
  const [thisMonth, lastMonth] = [0, 1].map(ago =>
    dayjs(timeIn(world)).startOf('month').subtract(ago, 'month').format('YYYY-MM'),
  ) as [string, string];
  const part = (amount: number, share: number) => (amount * share).toFixed(2);
  const totalRate = commissionRates.Rebate + commissionRates.Reward;
  const salesOf = (month: string) => amountSold(month, month);
  return {
    lastMonthTotalFee: part(salesOf(lastMonth), totalRate),
    thisMonthTotalFee: part(salesOf(thisMonth), totalRate),
    ...Object.fromEntries(
      Object.entries(commissionRates).flatMap(([name, share]) => [
        [`lastMonth${name}`, part(salesOf(lastMonth), share)],
        [`thisMonth${name}`, part(salesOf(thisMonth), share)],
        [`waitSettle${name}`, part(amountSold(lastMonth), share)],
      ]),
    ),
    sumAlreadyRebateFee: part(amountSold('') - amountSold(lastMonth), commissionRates.Rebate),
    yearSaleFee: amountSold(thisMonth.slice(0, 4)).toFixed(2),
    monthSaleFee: salesOf(thisMonth).toFixed(2),
  };
}
