import { day, daysAgo, time } from '../dates';
import { type Fields, refuse } from '../kit';
import { remember, type World } from './';
import type { Account } from './accounts';
import { assign, settle, tell } from './messages';

/** An agent's activity to sell more in its region, with its costs: applied for, held, written off. */
interface AgentActivity extends Fields {
  id: number;
  /** The agent. */
  customerId: number;
  status: '申请中' | '已申请' | '核销中' | '已核销' | '作废' | '系统自动作废';
}

declare module './' {
  interface World {
    agentActivities: AgentActivity[];
  }
}

export const centres = [
  { id: 3101, code: 'QD', name: '青岛营销中心' },
  { id: 3102, code: 'JN', name: '济南营销中心' },
];
export const offices = [
  { id: 3201, centre: 'QD', code: 'QD1', name: '崂山办事处' },
  { id: 3202, centre: 'QD', code: 'QD2', name: '胶州办事处' },
  { id: 3203, centre: 'JN', code: 'JN1', name: '历下办事处' },
];
export const attributes = [
  { code: '3301', name: '节日促销' },
  { code: '3302', name: '新品推广' },
  { code: '3303', name: '工厂直销' },
];
export const managers = [
  { code: 'M3401', name: '马建国' },
  { code: 'M3402', name: '高敏' },
  { code: 'M3403', name: '马晓东' },
];

const categories = ['matkl', 'media', 'temp', 'gift', 'tob', 'other'].map(
  name => `${name}DtoList` as const,
);

const nameIn = (rows: { id?: number; code: string; name: string }[], key: unknown) =>
  rows.find(({ id, code }) => `${id ?? code}` === `${key}`)?.name;

/** Codes are sent as a list, and come back as one text in a list, with a text of their names. */
const joined = (codes: string[] = [], names: Map<string, string>) => ({
  codes: codes.length ? [codes.join()] : [],
  names: codes.map(code => names.get(code)).join(),
});

const lines = (world: World, sent: Fields[] = []) =>
  sent.map(line => ({ ...line, id: line.id || world.nextId() }));

/** The record as it is stored, with the names of what was chosen by its code. */
function recordOf(world: World, sent: Fields) {
  const dealers = new Map(world.customers.map(known => [known.kdvCode, known.customerName]));
  const stores = new Map(world.stores.map(({ kdvCode, name }) => [kdvCode, name]));
  const distributors = joined(sent.fxCust, dealers);
  const shops = joined(sent.cyShop, stores);
  const agent = dealers.get(sent.custInfoId);
  return {
    ...sent,
    marketCenterName: nameIn(centres, sent.marketCenterId),
    orgName: nameIn(offices, sent.orgId),
    activityAttributeText: attributes.find(({ code }) => code === sent.activityAttributeId)?.name,
    custInfoId_name: agent,
    custInfoName: agent,
    fxCust: distributors.codes,
    fxCustName: distributors.names,
    ...(sent.cyShop && { cyShop: shops.codes, cyShopName: shops.names }),
    productLineDtoList: lines(world, sent.productLineDtoList),
    ...Object.fromEntries(categories.map(name => [name, lines(world, sent[name])])),
  };
}

export const agentActivityOf = (world: World, { customerId }: Account, id: unknown) =>
  world.agentActivities.find(
    activity => `${activity.id}` === `${id}` && activity.customerId === customerId,
  ) ?? refuse('活动不存在');

/** Applies for an activity, or again for one that was sent back. */
export function plan(world: World, account: Account, sent: Fields) {
  const stored = Number(sent.id) ? agentActivityOf(world, account, sent.id) : undefined;
  if (stored && stored.status !== '申请中') refuse('活动已审批，不能修改');
  if (!(sent.applyEndTime >= sent.applyStartTime)) refuse('活动结束时间不能早于开始时间');
  const activity: AgentActivity = {
    ...stored,
    ...recordOf(world, sent),
    id: stored?.id ?? world.nextId(),
    customerId: account.customerId,
    status: '申请中',
    checkStatus: '审批中',
    creator: account.userName,
    processInstId: `P${world.nextId()}`,
    activityCode: stored?.activityCode ?? `SC${world.nextId()}`,
  };
  world.agentActivities = [
    activity,
    ...world.agentActivities.filter(({ id }) => id !== activity.id),
  ];
  settle(world, 'AgencyActivities', activity.id);
  return activity;
}

export function writeOff(world: World, account: Account, sent: Fields) {
  const activity = agentActivityOf(world, account, sent.id);
  if (activity.status !== '已申请') refuse('活动不能核销');
  Object.assign(activity, recordOf(world, sent), { id: activity.id, status: '核销中' });
  settle(world, 'AgencyActivities', activity.id);
}

export function callOff(world: World, account: Account, id: unknown) {
  const activity = agentActivityOf(world, account, id);
  if (!['申请中', '核销中'].includes(activity.status)) refuse('只有申请中和核销中的活动才可以作废');
  Object.assign(activity, { status: '作废', checkStatus: '作废' });
  settle(world, 'AgencyActivities', activity.id);
}

export function drop(world: World, account: Account, id: unknown) {
  const gone = agentActivityOf(world, account, id);
  world.agentActivities = world.agentActivities.filter(activity => activity !== gone);
  settle(world, 'AgencyActivities', gone.id);
}

/** Hands in receipts that were missing at the write-off. */
export function prove(world: World, account: Account, { id, voucherAttachs }: Fields) {
  const activity = agentActivityOf(world, account, id);
  Object.assign(activity, { voucherAttachs, writeActivityName: '财务审核' });
  settle(world, 'ToDoActivities', activity.id);
}

/** The activities that were written off in the month of this notice. */
export const writtenOff = (world: World, { customerId }: Account) =>
  world.agentActivities
    .filter(activity => activity.customerId === customerId && activity.status === '已核销')
    .map(({ activityTheme, activityCode, applyMonth, realTotalMoney }, _, all) => ({
      activityTheme,
      activityCode,
      applyMonth,
      applyCost: realTotalMoney,
      yearStr: time(world).slice(0, 4),
      monthStr: time(world).slice(5, 7),
      sumCost: all.reduce((sum, other) => sum + Number(other.realTotalMoney), 0),
    }));

type Seed = [theme: string, daysSince: number, more: Partial<AgentActivity>];

const seeds: Seed[] = [
  ['五一焕新季', 3, { checkStatus: '驳回', reason: '请补充门店布置方案' }],
  ['社区以旧换新', 5, { checkStatus: '办事处经理' }],
  ['新品体验周末', -12, { status: '已申请' }],
  ['工厂直购会', 40, { status: '已申请' }],
  [
    '冰洗联购节',
    60,
    {
      status: '核销中',
      dataSource: 1,
      writeActivityName: '核销发起人补充结算凭证',
      writeProcessId: 'P9001',
      writeActivityId: 'A9001',
    },
  ],
  ['开门红巡展', 90, { status: '已核销', realTotalMoney: 5200 }],
  ['年终盛典', 120, { status: '已核销', realTotalMoney: 8600.5 }],
  ['清凉一夏', 150, { status: '作废', checkStatus: '作废' }],
  ['厨电品鉴会', 170, { status: '系统自动作废' }],
  ['换新大集', 200, { status: '已核销', realTotalMoney: 4300 }],
  ['店庆三周年', 230, { status: '已核销', realTotalMoney: 6100 }],
];

const cost = (type: string, num: number, price: number, real = false): Fields => ({
  type,
  num,
  price,
  total: num * price,
  remark: '',
  ...(real && { realNum: num, realPrice: price * 0.9, realTotal: num * price * 0.9 }),
});

remember('agentActivities', world => {
  world.agentActivities = [];
  for (const account of world.accounts) {
    const dealer = world.customers.find(({ id }) => id === account.customerId);
    if (account.type !== 'main' || !dealer?.buysFrom.includes('maker')) continue;
    const buyers = world.customers.filter(({ parentKdvCode }) => parentKdvCode === dealer.kdvCode);
    for (const [theme, since, more] of seeds.toReversed()) {
      const real = more.status === '已核销';
      const activity = plan(world, account, {
        marketCenterId: 3101,
        orgId: 3201,
        custInfoId: dealer.kdvCode,
        applyMonth: day(daysAgo(since + 20)).slice(0, 7),
        applyStartTime: day(daysAgo(since + 7)),
        applyEndTime: day(daysAgo(since)),
        activityTheme: theme,
        activityPlace: '崂山区云岭路18号',
        activityTarget: 30,
        activityAttributeId: '3301',
        totalMoney: 9000,
        adCompany: '青岛海之声广告有限公司',
        content: '拉动节日期间门店客流',
        fxCust: buyers.map(({ kdvCode }) => kdvCode),
        cyShop: world.stores
          .filter(({ customerId }) => customerId === dealer.id)
          .map(({ kdvCode }) => kdvCode),
        productLineDtoList: [
          {
            matklId: 201,
            matklName: '冰箱',
            applyCost: 3000,
            ...(real && { writeOffAmount: 2800 }),
          },
          { matklId: 203, matklName: '洗衣机', applyCost: 2000 },
        ],
        matklDtoList: [cost('拱门', 2, 300, real), cost('单页', 2000, 0.25, real)],
        mediaDtoList: [cost('电台广告', 10, 120, real)],
        giftDtoList: [cost('保温杯', 100, 18, real)],
      });
      Object.assign(activity, more);
    }
    const [sentBack, , , toWriteOff, toProve] = world.agentActivities.filter(
      ({ customerId }) => customerId === dealer.id,
    );
    const about = (activity?: AgentActivity) => ({
      targetUrl: 'AgencyActivities',
      sourceId: `${activity?.id}`,
      sourceUrl: JSON.stringify({ id: activity?.id }),
      date: time(world, -70),
    });
    tell(world, dealer.id, {
      group: '101007',
      title: '市场活动被驳回',
      content: `“${sentBack?.activityTheme}”被驳回。`,
      ...about(sentBack),
    });
    assign(world, dealer.id, {
      group: '102005',
      title: '市场活动待核销',
      content: `“${toWriteOff?.activityTheme}”已结束，请核销。`,
      ...about(toWriteOff),
    });
    assign(world, dealer.id, {
      group: '102005',
      title: '市场活动待补充凭证',
      content: `“${toProve?.activityTheme}”的核销缺少结算凭证，请补充。`,
      ...about(toProve),
      targetUrl: 'ToDoActivities',
    });
    tell(world, dealer.id, {
      group: '101007',
      title: '代理商活动核销完成',
      content: '本月的活动核销已完成。',
      targetUrl: 'agentActivityVer',
      sourceId: '9301',
      date: time(world, -80),
    });
  }
  return world.agentActivities;
});
