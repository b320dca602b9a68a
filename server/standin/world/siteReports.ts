/*
 * Keeps customers' building site reports in world.siteReports and checks the forms that create or
 * change them. Saving builds a new report and puts it at the front of the list, in place of the
 * stored draft if the form has an id. The seeds at the end go through the same function with the
 * world's clock set back, so they must pass the same checks as a form.
 */
import { day, daysAgo, timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import { regionsIn } from './regions';

/** A report about a building site, which the maker must approve before anything is ordered for it. */
export interface SiteReport {
  id: number;
  customerId: number;
  code: string;
  status: '草稿' | '审核中' | '已通过' | '作废';
  creator: string;
  /**
   * Set again on each save, so a changed draft carries the time of its last save.
   */
  created: string;
  /** The data from the form. */
  sent: Fields;
  /** Its history by time. */
  process: Record<string, string>;
}

declare module './' {
  interface World {
    siteReports: SiteReport[];
  }
}

/** Kinds of buildings. */
export const channelTypes = [
  {
    code: 31,
    name: '教育',
    children: [
      { code: 3101, name: '中小学' },
      { code: 3102, name: '高等院校' },
    ],
  },
  {
    code: 32,
    name: '住宅',
    children: [
      { code: 3201, name: '人才公寓' },
      { code: 3202, name: '商品房' },
    ],
  },
  { code: 33, name: '酒店', children: [{ code: 3301, name: '连锁酒店' }] },
];

export const marketers = [
  { id: 8801, account: 'LY10086', concact: '于海涛', orgName: '青岛办事处' },
  { id: 8802, account: 'LY10092', concact: '林佳', orgName: '青岛办事处' },
  { id: 8803, account: 'LY10113', concact: '王志远', orgName: '工程渠道部' },
];

/**
 * Compares ids as text, so 7 and '7' find the same report. Another customer's report is refused
 * like a missing one.
 */
export const reportOf = (world: World, customerId: number, id: unknown) =>
  world.siteReports.find(
    siteReport => `${siteReport.id}` === `${id}` && siteReport.customerId === customerId,
  ) ?? refuse('工程报备不存在');

/** Saves a report as a draft, or submits it. Submitted reports can't be changed. */
export function saveSiteReport(world: World, customerId: number, creator: string, form: Fields) {
  if (!form.orderName) refuse('请输入使用单位');
  // Both 1 and '1' submit. Other values, or none, save a draft, which may still lack region, goods
  // and marketer.
  const isSubmitted = `${form.operatorType}` === '1';
  if (isSubmitted && !(form.regionId && form.matklList?.length && form.marketerId))
    refuse('工程报备信息不完整');
  const storedReport = form.id ? reportOf(world, customerId, form.id) : undefined;
  if (storedReport && storedReport.status !== '草稿') refuse('工程报备已提交，不能修改');
  // A changed draft keeps its id and so its code: id 120 gives YX120.
  const id = storedReport?.id ?? world.nextId();
  const report: SiteReport = {
    id,
    customerId,
    code: `YX${id}`,
    creator,
    created: timeIn(world),
    sent: form,
    status: isSubmitted ? '审核中' : '草稿',
    process: isSubmitted ? { 提交报备: timeIn(world) } : {},
  };
  world.siteReports = [
    report,
    ...world.siteReports.filter(siteReport => siteReport !== storedReport),
  ];
  return report;
}

addToWorld('siteReports', world => {
  world.siteReports = [];
  // Goes down four levels by position. Without a town, regionId would be undefined and the
  // submitted seeds refused.
  const [town] = regionsIn(regionsIn(regionsIn(regionsIn(0)[3]?.code)[1]?.code)[0]?.code);
  const demand = (matklId: number, matklName: string, expectNum: number, expectPrice: string) => ({
    matklId,
    matklName,
    expectNum,
    expectPrice,
    modelUnit: '1.5',
    unit: '匹',
  });
  const addReport = (days: number, orderName: string, overrides: Fields = {}) => {
    // In hours: 40 days give -960. The calls below run from oldest to newest, so the newest report
    // ends up first.
    world.ahead = -24 * days;
    return saveSiteReport(world, 501, '周海', {
      orderName,
      channelType: 31,
      channel2Type: 3101,
      regionId: town?.code,
      addressAll: '海尔路66号',
      contacts: '郝建军',
      tele: '13900002201',
      expectTime: day(daysAgo(-60)),
      isCrossMarket: 'F',
      isBid: 'T',
      isImage: 'F',
      dealerName: '青岛海岚电器有限公司',
      linkPerson: '周海',
      tel: '13800000001',
      mem: '一期先交付教学楼',
      marketerId: 'LY10086',
      operatorType: '1',
      matklList: [demand(204, '空调', 120, '2300'), demand(201, '冰箱', 16, '1980')],
      ...overrides,
    });
  };
  const passed = addReport(40, '青岛实验学校');
  passed.status = '已通过';
  // Must come before the next addReport, which moves the clock that these times are taken from.
  passed.process = {
    报备通过: timeIn(world, 48),
    办事处审核: timeIn(world, 20),
    ...passed.process,
  };
  addReport(25, '海悦人才公寓').status = '作废';
  addReport(3, '滨海酒店集团');
  addReport(1, '崂山区少年宫', { operatorType: '0', matklList: [], marketerId: undefined });
  // Without this the world would stay 24 hours back, where the last report left it.
  world.ahead = 0;
  return world.siteReports;
});
