/*
 * Serves the reports in which dealers ask for booths in their stores: choices for the form, store
 * details, a filtered list, the detail page, and saving or submitting. A stored report has a head
 * and a list of booths that hold mostly ids; the helpers here look up the matching names and
 * arrange the fields for the pages. `rowOf` makes the short form for the list, and the detail page
 * adds the booths and approvals to the same row. Writing is left to `reportBooths`.
 */
import { type Context, main, page } from '../kit';
import type { World } from '../world';
import {
  boothReportOf,
  boothStores,
  dispatchTypes,
  planProjects,
  reportBooths,
} from '../world/booths';
import { dictionary } from '../world/dictionaries';
import { fileAt } from './uploads';

/**
 * Taken from the world's own list, so a change to the stored reports shows up here as a type
 * error.
 */
type Report = World['boothReports'][number];

/**
 * Finds a name by id, or by code in lists whose rows have no id. If a row has both, the code is
 * ignored. Keys are compared as text, and an unknown key gives undefined.
 */
const nameIn = (rows: { id?: number; code?: unknown; name: string }[], key: unknown) =>
  rows.find(({ id, code }) => `${id ?? code}` === `${key}`)?.name;

/**
 * Searches the stores of all dealers and accepts the id as a number or as text. Callers have to
 * cope with undefined.
 */
const storeOf = ({ stores }: World, id: unknown) => stores.find(store => `${store.id}` === `${id}`);

/**
 * The office is named after the county of the store: '崂山区' gives '崂山区办事处'. For an unknown store
 * just '办事处' remains. The `orgId` is the same for all stores.
 */
const officeOf = (world: World, id: unknown) => ({
  orgId: 3201,
  orgName: `${storeOf(world, id)?.countyName ?? ''}办事处`,
});

/**
 * The set keeps the first appearance of each name, so two booths for refrigerators and one for
 * washing machines give '冰箱、洗衣机'.
 */
const groupsIn = (world: World, { booths }: Report) =>
  [...new Set(booths.map(booth => nameIn(world.materialGroups, booth.materialGroupId)))].join('、');

/**
 * Holds the fields that the list and the detail page have in common, so a change here affects
 * both. An empty reason for rejection is sent as null.
 */
const rowOf = (world: World, report: Report) => ({
  id: report.id,
  orgId: report.head.orgId,
  projectSupplyName: report.head.demandProjectName,
  checkStatus: report.state,
  supplyCode: report.code,
  orgDto: { name: nameIn(world.organisations, report.head.orgId) },
  matkls: groupsIn(world, report),
  submitDateStr: report.date,
  creator: report.creator,
  projectPlanText: nameIn(planProjects, report.head.planProjectId),
  rejectReason: report.rejectReason || null,
});

function boothOf(world: World, report: Report, booth: Report['booths'][number]) {
  // The store may be missing; then `custShopInfoDto` is undefined, while the other parts are still
  // filled from the booth itself.
  const store = storeOf(world, booth.customerShopId);
  // The detail code ends in the booth's id modulo 100, without a leading zero: booth 1203 of
  // report 'B7' becomes 'B7-3'. Ids that differ by a multiple of 100 would share a code within one
  // report.
  return {
    id: booth.id,
    supplyDetailCode: `${report.code}-${booth.id % 100}`,
    custShopInfoDto: store && {
      id: store.id,
      fullName: store.name,
      isSpecialShop: store.isExclusiveShop,
      isSpecialShopText: store.isExclusiveShop ? '是' : '否',
    },
    custShopInfoDetailDto: {
      id: booth.customerShopDetailId,
      baseMatklId: booth.materialGroupId,
      baseMatklName: nameIn(world.materialGroups, booth.materialGroupId),
      ...officeOf(world, booth.customerShopId),
      storeLevel: 'A',
      shopArea: booth.shopArea,
    },
    shopLinearMeter: booth.shopLinearMeter,
    supplyType: {
      id: booth.demandTypeId,
      propertyName: nameIn(dictionary(14182400533), booth.demandTypeId),
    },
    isBuildBrandPark: booth.isBuildBrandPark,
    isBuildBrandParkText: booth.isBuildBrandPark ? '是' : '否',
    isHeaderUnion: booth.sendOrderTypeCode,
    isHeaderUnionText: nameIn(dispatchTypes, booth.sendOrderTypeCode),
    supplierCode: booth.supplierCode,
    supplierName: booth.supplierName,
    estimatedCost: booth.estimatedCost,
    finishDate: booth.scheduledFinishTime,
    targetNumber: booth.targetSalesValWithinOneYear,
    targetMoney: booth.targetSalesMoneyWithinOneYear,
    boothServiceLife: booth.boothServiceLife,
    annualSalesScale: booth.annualSalesScale,
    remark: booth.remark,
  };
}

/** The amount that the maker pays, after the last approval. */
const approvalsOf = (world: World, report: Report) =>
  report.state === '已完成'
    ? [
        {
          projectId: `LX${report.id}`,
          supplyCode: report.code,
          totalMoney: 30000,
          totalSpecialMoney: 28000,
          shopCostManageDetailDtoList: report.booths.slice(0, 1).map(booth => ({
            projectListId: `LX${report.id}-1`,
            projectName: nameIn(planProjects, report.head.planProjectId),
            matklName: nameIn(world.materialGroups, booth.materialGroupId),
            projectMoney: 30000,
            checkMoney: 28000,
            currentMoney: 90000,
            appendMoney: 0,
            rate: '3%',
            shopArea: booth.shopArea,
            singleMeter: 3500,
            detailContent: '门店升级',
          })),
        },
      ]
    : [];

/**
 * Starts with the dealer's own reports, and each further step narrows them. A missing term lets
 * all of them through, either by its own test or because each text includes and starts with ''.
 * The date is compared by its beginning, so a year and month select the whole month. For a store,
 * one booth in it is enough.
 */
const matchingReports = ({ world, account, fields }: Context) =>
  world.boothReports
    .filter(({ customerId }) => customerId === account.customerId)
    .filter(({ state }) => !fields.checkStatusName || state === fields.checkStatusName)
    .filter(({ creator }) => creator.includes(fields.submitter ?? ''))
    .filter(({ code }) => code.includes(fields.demandCode ?? ''))
    .filter(({ date }) => date.startsWith(fields.submitDate ?? ''))
    .filter(({ head }) => !fields.orgId || `${head.orgId}` === `${fields.orgId}`)
    .filter(
      ({ head }) =>
        !fields.planProjectNameCode || head.planProjectId === fields.planProjectNameCode,
    )
    .filter(
      ({ booths }) =>
        !fields.customerShopId ||
        booths.some(({ customerShopId }) => `${customerShopId}` === `${fields.customerShopId}`),
    );

export const boothFamily = main({
  'GET /distributeBoothReport/findProcessState.nd': () => ({
    data: ['暂存', '驳回', '办事处经理', '分公司总经理', '已完成'],
  }),
  'GET /distributeBoothReport/findPlanProjectNameComboBox.nd': () => ({ data: planProjects }),
  'GET /distributeBoothReport/finOrderTypeComboBox.nd': () => ({ data: dispatchTypes }),
  'GET /distributeBoothReport/findCustomerShop.nd': ({ world, account, fields }) => ({
    data: boothStores(world, account.customerId)
      .filter(({ name }) => name.includes(fields.searchKeyWords ?? ''))
      .map(({ id, name }) => ({ code: id, name })),
  }),
  'GET /distributeBoothReport/findIsSpecialShop.nd': ({ world, fields }) => {
    // For an unknown store this is undefined, which the text below shows as '否'.
    const isSpecialtyStore = storeOf(world, fields.customerShopId)?.isExclusiveShop;
    return {
      data: { isSpecialShop: isSpecialtyStore, isSpecialShopText: isSpecialtyStore ? '是' : '否' },
    };
  },
  'GET /distributeBoothReport/findMaterialGroups.nd': ({ world }) => ({
    data: [{ params: world.materialGroups.map(({ id, name }) => ({ code: id, name })) }],
  }),
  'GET /distributeBoothReport/findShopDetail.nd': ({ world, fields }) => ({
    data: {
      ...officeOf(world, fields.customerShopId),
      kdvDetailId: fields.customerShopId,
      storeLevel: 'A',
      shopArea: 120,
    },
  }),
  'GET /distributeBoothReport/findCustomerShopAnnualSalesScale.nd': () => ({
    data: { annualSalesScale: 260 },
  }),

  'POST /distributeBoothReport/findPage.nd': context => {
    // Pages the stored reports first and converts them afterwards, so names are looked up just for
    // the rows that are sent.
    const { list, totalPage } = page(matchingReports(context), context.fields);
    return { data: { content: list.map(report => rowOf(context.world, report)), totalPage } };
  },
  'GET /distributeBoothReport/findDetail.nd': ({ world, account, fields, origin }) => {
    // Passes the account along with the id, as a report belongs to a dealer.
    const report = boothReportOf(world, account, fields.id);
    // A report without attachments has no list, so an empty one is used and the page gets an empty
    // array. The files are stored as bare ids; format and name are the same for each of them.
    const files: string[] = report.head.attachmentList ?? [];
    return {
      data: {
        ...rowOf(world, report),
        projectPlanId: report.head.planProjectId,
        remark: report.head.description,
        attachs: files.map(id => ({
          id,
          attachPath: fileAt(origin, id),
          attachFormat: 'JPG',
          attachName: '现场照片.jpg',
        })),
        supplyDetailList: report.booths.map(booth => boothOf(world, report, booth)),
        shopCostManageDtos: approvalsOf(world, report),
      },
    };
  },
  'POST /distributeBoothReport/tmpSave.nd': ({ world, account, fields }) => {
    // The last argument tells the two ways of saving apart: false keeps a draft, true submits the
    // report.
    reportBooths(world, account, fields, false);
    return { msg: '暂存成功' };
  },
  'POST /distributeBoothReport/flowStart.nd': ({ world, account, fields }) => {
    // Takes the same fields as the draft route, so the form can send the same data to either.
    reportBooths(world, account, fields, true);
    return { msg: '提交成功' };
  },
});
