/*
 * Stores dealers' requests for display booths and lets them be edited until they are submitted. A
 * form passes through reportBooths, which looks up the stored request, merges its booths with the
 * new lines and puts a fresh object at the head of world.boothReports. The seed uses the same
 * function to save drafts, then overwrites their state and date to show other stages of the
 * approval.
 */
import { day, daysAgo } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Account } from './accounts';

interface BoothReport {
  id: number;
  customerId: number;
  creator: string;
  code: string;
  /** Requests with "暂存" or "驳回" can still be changed. All other states are steps of the approval, or its end. */
  state: string;
  /**
   * Lost when the request is saved again, since reportBooths builds a new object without it.
   */
  rejectReason?: string;
  date: string;
  /**
   * The form's fields without the request id, the booth lines and the list of discarded booths.
   */
  head: Fields;
  booths: (Fields & { id: number })[];
}

declare module './' {
  interface World {
    boothReports: BoothReport[];
  }
}

export const planProjects = [
  { code: 'JH2401', name: '年度形象升级计划' },
  { code: 'JH2402', name: '县级网络建设计划' },
  { code: 'JH2403', name: '新品展台专项' },
];

/** The office that assigns the supplier for a booth. */
export const dispatchTypes = [
  { code: 0, name: '区域派单' },
  { code: 1, name: '总部派单' },
  { code: 2, name: '连锁统装派单' },
];

/** Stores that can have booths. Specialty stores get theirs in another way. */
export const boothStores = ({ stores }: World, dealer: number) =>
  stores.filter(({ customerId, isExclusiveShop }) => customerId === dealer && !isExclusiveShop);

export const boothReportOf = (world: World, { customerId }: Account, id: unknown) =>
  world.boothReports.find(
    report => `${report.id}` === `${id}` && report.customerId === customerId,
  ) ?? refuse('提报单不存在');

/** Saves a request as a draft, or submits it to its first approver. */
export function reportBooths(world: World, account: Account, form: Fields, isSubmitted: boolean) {
  const { exhibitionStandDemandReportId, detailVOList, discardDetailIdList, ...head } = form;
  // A missing id gives NaN, which is falsy like 0, so the form then starts a new request. Any
  // other id must belong to this dealer, or boothReportOf refuses it.
  const reportId = Number(exhibitionStandDemandReportId);
  const storedReport = reportId ? boothReportOf(world, account, reportId) : undefined;
  if (storedReport && !['暂存', '驳回'].includes(storedReport.state))
    refuse('提报单已提交，不能修改');
  if (isSubmitted && !(form.officeManagerAccountId && form.applyReason)) refuse('请选择办事处经理');
  const lines: Fields[] = detailVOList ?? [];
  const droppedIds: string[] = (discardDetailIdList ?? []).map(String);
  const remainingBooths =
    storedReport?.booths.filter(({ id }) => !droppedIds.includes(`${id}`)) ?? [];
  const id = storedReport?.id ?? world.nextId();
  // A line with a known id replaces the stored booth as a whole; its fields are not merged. With
  // booths 5, 6 and 7 stored, 6 discarded, and lines for 7 and for one without an id, the result
  // is 5, the new 7, and a booth with a fresh id.
  const report: BoothReport = {
    id,
    customerId: account.customerId,
    creator: account.userName,
    code: storedReport?.code ?? `ZT${id}`,
    state: isSubmitted ? '办事处经理' : '暂存',
    date: day(),
    head,
    booths: [
      ...remainingBooths.filter(booth => !lines.some(line => `${line.id}` === `${booth.id}`)),
      ...lines.map(line => ({ ...line, id: Number(line.id) || world.nextId() })),
    ],
  };
  // The stored object is swapped for the new one, so references to the old one go stale. For a new
  // request storedReport is undefined and the filter keeps everything.
  world.boothReports = [
    report,
    ...world.boothReports.filter(boothReport => boothReport !== storedReport),
  ];
  return report;
}

const seeds = [
  ['香港中路店冰箱展台', '驳回', '展厅延米与图纸不符，请核对'],
  ['黄岛店洗衣机展台', '暂存', ''],
  ['黄岛店空调展台', '分公司总经理', ''],
  ['黄岛店电视展台', '已完成', ''],
] as const;

addToWorld('boothReports', world => {
  // Must be set before the loop, because reportBooths reads and replaces this list.
  world.boothReports = [];
  for (const account of world.accounts.filter(({ type }) => type === 'main')) {
    const dealer = world.customers.find(({ id }) => id === account.customerId);
    const stores = boothStores(world, account.customerId);
    if (!dealer?.buysFrom.includes('maker') || !stores.length) continue;
    for (const [index, [name, state, rejectReason]] of [...seeds, ...seeds, ...seeds].entries()) {
      const report = reportBooths(
        world,
        account,
        {
          orgId: 1101,
          demandProjectName: name,
          attachmentList: [],
          planProjectId: planProjects[index % 2 ? 1 : 0]?.code,
          description: '门店位置好，客流稳定',
          detailVOList: stores.slice(0, 2).map(store => ({
            materialGroupId: 201,
            customerShopId: store.id,
            customerShopDetailId: store.id,
            shopArea: 120,
            shopLinearMeter: 8,
            demandTypeId: 14182400536,
            isBuildBrandPark: 0,
            sendOrderTypeCode: 0,
            estimatedCost: 30000,
            scheduledFinishTime: day(daysAgo(-40)),
            boothServiceLife: '2026-2029',
            targetSalesValWithinOneYear: 200,
            targetSalesMoneyWithinOneYear: 80,
            annualSalesScale: 260,
            remark: '替换旧展台',
          })),
        },
        false,
      );
      // reportBooths can yield only two states, so the others are set afterwards. Twelve requests
      // per account go back from today to 132 days ago.
      Object.assign(report, { state, rejectReason, date: day(daysAgo(index * 12)) });
    }
  }
  // Each save went to the front, which left the oldest date first; reversing puts today's request
  // of each account before its older ones.
  return world.boothReports.toReversed();
});
