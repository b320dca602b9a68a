/*
 * Takes an agent's sales activities through application, write-off, cancellation and deletion.
 * Each step finds the activity by its id and dealer, checks its status where that matters, stores
 * the form with the names of its codes, and marks the related messages as done. The seeds apply
 * for activities through the same function and then set the later statuses directly, before the
 * messages about them are sent.
 */
import { day, daysAgo, timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Account } from './accounts';
import { addTodo, markDone, sendNotice } from './messages';

/** An agent's sales activity in its region, with its costs. It is applied for, held and written off. */
interface AgentActivity extends Fields {
  id: number;
  /** The agent. */
  customerId: number;
  /**
   * An application starts as "申请中". A write-off turns "已申请" into "核销中", and cancelling turns "申请中"
   * or "核销中" into "作废". A rejected application keeps "申请中" and shows the rejection in checkStatus.
   */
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
/**
 * The centre is the code of a row in centres, not its id.
 */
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

/**
 * Gives names such as "matklDtoList". The const assertion keeps them as literal types.
 */
const categories = ['matkl', 'media', 'temp', 'gift', 'tob', 'other'].map(
  name => `${name}DtoList` as const,
);

/**
 * A row with an id is found by that id alone: 3101 or "3101" finds the first centre, "QD" does
 * not. An unknown key gives undefined.
 */
const nameIn = (rows: { id?: number; code: string; name: string }[], key: unknown) =>
  rows.find(({ id, code }) => `${id ?? code}` === `${key}`)?.name;

/** The app sends codes as a list, but expects them as a list with one text, and their names as another text. */
const joinCodes = (codes: string[] = [], names: Map<string, string>) => ({
  codes: codes.length ? [codes.join()] : [],
  names: codes.map(code => names.get(code)).join(),
});

/**
 * Lines that already have an id keep it when a form is sent again; a missing, empty or zero id
 * gets a new one.
 */
const withIds = (world: World, lines: Fields[] = []) =>
  lines.map(line => ({ ...line, id: line.id || world.nextId() }));

/** The stored record, which also contains the names of all codes. */
function recordOf(world: World, form: Fields) {
  const dealers = new Map(
    world.customers.map(customer => [customer.kdvCode, customer.customerName]),
  );
  const stores = new Map(world.stores.map(({ kdvCode, name }) => [kdvCode, name]));
  // The codes V8003001 and V8003002 become the list ["V8003001,V8003002"], with the two names in a
  // text of their own. A code without a known dealer leaves an empty place in the names.
  const distributors = joinCodes(form.fxCust, dealers);
  const shops = joinCodes(form.cyShop, stores);
  const agent = dealers.get(form.custInfoId);
  return {
    ...form,
    marketCenterName: nameIn(centres, form.marketCenterId),
    orgName: nameIn(offices, form.orgId),
    activityAttributeText: attributes.find(({ code }) => code === form.activityAttributeId)?.name,
    custInfoId_name: agent,
    custInfoName: agent,
    fxCust: distributors.codes,
    fxCustName: distributors.names,
    ...(form.cyShop && { cyShop: shops.codes, cyShopName: shops.names }),
    productLineDtoList: withIds(world, form.productLineDtoList),
    ...Object.fromEntries(categories.map(name => [name, withIds(world, form[name])])),
  };
}

/**
 * Ids are compared as text because forms may send them as such. An activity of another dealer is
 * refused like one that does not exist.
 */
export const agentActivityOf = (world: World, { customerId }: Account, id: unknown) =>
  world.agentActivities.find(
    activity => `${activity.id}` === `${id}` && activity.customerId === customerId,
  ) ?? refuse('活动不存在');

/** Applies for a new activity, or again for one that was rejected. */
export function applyForActivity(world: World, account: Account, form: Fields) {
  // An id that is missing, zero or not a number means a new application.
  const storedActivity = Number(form.id) ? agentActivityOf(world, account, form.id) : undefined;
  // Rejected activities pass this check, since their status is still "申请中".
  if (storedActivity && storedActivity.status !== '申请中') refuse('活动已审批，不能修改');
  // The dates are compared as texts, which works for year-month-day order. One day for both is
  // allowed, and a missing date is refused because the comparison is then false.
  if (!(form.applyEndTime >= form.applyStartTime)) refuse('活动结束时间不能早于开始时间');
  // The fixed fields come after the form, so a form cannot choose its id, dealer or status. A
  // repeated application keeps its id and activity code but gets a new process number.
  const activity: AgentActivity = {
    ...storedActivity,
    ...recordOf(world, form),
    id: storedActivity?.id ?? world.nextId(),
    customerId: account.customerId,
    status: '申请中',
    checkStatus: '审批中',
    creator: account.userName,
    processInstId: `P${world.nextId()}`,
    activityCode: storedActivity?.activityCode ?? `SC${world.nextId()}`,
  };
  // The old record is replaced and the new one goes to the front, an order on which the seeds
  // below rely.
  world.agentActivities = [
    activity,
    ...world.agentActivities.filter(({ id }) => id !== activity.id),
  ];
  markDone(world, 'AgencyActivities', activity.id);
  return activity;
}

export function writeOffActivity(world: World, account: Account, form: Fields) {
  const activity = agentActivityOf(world, account, form.id);
  if (activity.status !== '已申请') refuse('活动不能核销');
  // The id is set again after the form, which may hold it as text. The record is changed in place
  // and so keeps its position in the list.
  Object.assign(activity, recordOf(world, form), { id: activity.id, status: '核销中' });
  markDone(world, 'AgencyActivities', activity.id);
}

export function cancelActivity(world: World, account: Account, id: unknown) {
  const activity = agentActivityOf(world, account, id);
  if (!['申请中', '核销中'].includes(activity.status)) refuse('只有申请中和核销中的活动才可以作废');
  Object.assign(activity, { status: '作废', checkStatus: '作废' });
  markDone(world, 'AgencyActivities', activity.id);
}

export function deleteActivity(world: World, account: Account, id: unknown) {
  // The lookup comes first, so nothing is removed when the id is refused. The status plays no part
  // here.
  const deleted = agentActivityOf(world, account, id);
  world.agentActivities = world.agentActivities.filter(activity => activity !== deleted);
  markDone(world, 'AgencyActivities', deleted.id);
}

/** Adds receipts that were missing at the write-off. */
export function addReceipts(world: World, account: Account, { id, voucherAttachs }: Fields) {
  const activity = agentActivityOf(world, account, id);
  Object.assign(activity, { voucherAttachs, writeActivityName: '财务审核' });
  // The request for receipts has this target, unlike the other messages about an activity. The
  // status stays as it was.
  markDone(world, 'ToDoActivities', activity.id);
}

/** The dealer's activities that were written off, with their total costs. */
export const writtenOff = (world: World, { customerId }: Account) =>
  world.agentActivities
    .filter(activity => activity.customerId === customerId && activity.status === '已核销')
    .map(({ activityTheme, activityCode, applyMonth, realTotalMoney }, _, activities) => ({
      activityTheme,
      activityCode,
      applyMonth,
      applyCost: realTotalMoney,
      yearStr: timeIn(world).slice(0, 4),
      monthStr: timeIn(world).slice(5, 7),
      sumCost: activities.reduce((sum, activity) => sum + Number(activity.realTotalMoney), 0),
    }));

/**
 * The days count from the end of the activity to today, so a negative number puts the end in the
 * future.
 */
type Seed = [theme: string, daysSince: number, more: Partial<AgentActivity>];

/**
 * The order matters: the messages below take the first, fourth and fifth of these by position.
 */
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

/**
 * For 2 pieces at 300 the planned total is 600. With isActual, the real price is a tenth lower,
 * 270, and the real total 540.
 */
const cost = (type: string, num: number, price: number, isActual = false): Fields => ({
  type,
  num,
  price,
  total: num * price,
  remark: '',
  ...(isActual && { realNum: num, realPrice: price * 0.9, realTotal: num * price * 0.9 }),
});

addToWorld('agentActivities', world => {
  // applyForActivity reads this list, so it has to exist before the first application.
  world.agentActivities = [];
  for (const account of world.accounts) {
    const dealer = world.customers.find(({ id }) => id === account.customerId);
    // Activities go to main accounts of dealers that buy from the maker, so a dealer's
    // sub-accounts do not repeat them. Of the seeded accounts, "demo" and "agent" remain.
    if (account.type !== 'main' || !dealer?.buysFrom.includes('maker')) continue;
    const buyers = world.customers.filter(({ parentKdvCode }) => parentKdvCode === dealer.kdvCode);
    // Each application lands at the front, so going backwards leaves the list in the order of the
    // seeds. toReversed works on a copy, which keeps seeds unchanged for the next dealer.
    for (const [theme, since, overrides] of seeds.toReversed()) {
      const isActual = overrides.status === '已核销';
      const activity = applyForActivity(world, account, {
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
            ...(isActual && { writeOffAmount: 2800 }),
          },
          { matklId: 203, matklName: '洗衣机', applyCost: 2000 },
        ],
        matklDtoList: [cost('拱门', 2, 300, isActual), cost('单页', 2000, 0.25, isActual)],
        mediaDtoList: [cost('电台广告', 10, 120, isActual)],
        giftDtoList: [cost('保温杯', 100, 18, isActual)],
      });
      // Applied afterwards because applyForActivity sets the status to "申请中" and the check to
      // "审批中".
      Object.assign(activity, overrides);
    }
    // Skips the second and third activity: the first was rejected, the fourth waits for its
    // write-off and the fifth lacks receipts.
    const [sentBack, , , toWriteOff, toProve] = world.agentActivities.filter(
      ({ customerId }) => customerId === dealer.id,
    );
    // The target and the id match what the functions above pass to markDone.
    const about = (activity?: AgentActivity) => ({
      targetUrl: 'AgencyActivities',
      sourceId: `${activity?.id}`,
      sourceUrl: JSON.stringify({ id: activity?.id }),
      date: timeIn(world, -70),
    });
    sendNotice(world, dealer.id, {
      group: '101007',
      title: '市场活动被驳回',
      content: `“${sentBack?.activityTheme}”被驳回。`,
      ...about(sentBack),
    });
    addTodo(world, dealer.id, {
      group: '102005',
      title: '市场活动待核销',
      content: `“${toWriteOff?.activityTheme}”已结束，请核销。`,
      ...about(toWriteOff),
    });
    // The target comes after the shared fields to replace theirs, so that addReceipts refers to
    // this entry and a write-off does not.
    addTodo(world, dealer.id, {
      group: '102005',
      title: '市场活动待补充凭证',
      content: `“${toProve?.activityTheme}”的核销缺少结算凭证，请补充。`,
      ...about(toProve),
      targetUrl: 'ToDoActivities',
    });
    sendNotice(world, dealer.id, {
      group: '101007',
      title: '代理商活动核销完成',
      content: '本月的活动核销已完成。',
      targetUrl: 'agentActivityVer',
      sourceId: '9301',
      date: timeIn(world, -80),
    });
  }
  // Read from the world again, because each application has replaced the array set at the start.
  return world.agentActivities;
});
