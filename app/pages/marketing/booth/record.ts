import { type Option, optionFor } from '../../../api';
import type { StoredBooth, StoredBoothReport } from '../../../api/records/booths';
import type { Id } from '../../../api/records/common';
import type { Attachment } from '../../../api/records/files';
import type { Check, UploadItem } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { fileIds, uploadsOf } from '../attachments';

export interface Booth {
  id?: Id;
  code?: string;
  store?: Option;
  special?: Option;
  group?: Option;
  /** The office responsible for the store's material group. `detailId` is the store's record there. */
  office?: Option;
  level?: string;
  area?: Id;
  metres?: Id;
  demand?: Option;
  park?: Option;
  dispatch?: Option;
  supplier?: Option;
  cost?: Id;
  finish?: string;
  /** Sales targets for the first year, in pieces and in ten thousand yuan. */
  pieces?: Id;
  amount?: Id;
  from?: string;
  until?: string;
  size?: Id;
  remark?: string;
  /** Only the store is visible. */
  folded?: boolean;
}

export interface BoothReport {
  id: Id;
  organisation?: Option;
  name: string;
  project?: Option;
  description: string;
  pictures: UploadItem[];
  /** Attachments that aren't pictures. They can only be opened on a computer. */
  otherFiles: Attachment[];
  booths: Booth[];
  blankBooth: Booth;
  /** Deleted booths that were stored. */
  deletedIds: Id[];
  stored: StoredBooth[];
}

const pictureFormats = 'png jpg jpeg bmp gif webp psd svg tiff pic'.split(' ');
export const isPictureAttachment = ({ attachFormat = '' }: Attachment) =>
  pictureFormats.includes(attachFormat.toLowerCase());

export const parks: Option[] = [
  { key: 1, name: '是' },
  { key: 0, name: '否' },
];

function boothOf(storedBooth: StoredBooth): Booth {
  const { custShopInfoDto: store, custShopInfoDetailDto: detail, supplyType } = storedBooth;
  const [from = '', until = ''] = (storedBooth.boothServiceLife ?? '').split('-');
  return {
    id: storedBooth.id,
    code: storedBooth.supplyDetailCode,
    from,
    until,
    store: optionFor(store?.id, store?.fullName),
    special: optionFor(store?.isSpecialShop, store?.isSpecialShopText),
    group: optionFor(detail?.baseMatklId, detail?.baseMatklName),
    office: detail && { key: detail.orgId, name: detail.orgName, detailId: detail.id },
    level: detail?.storeLevel,
    area: detail?.shopArea,
    metres: storedBooth.shopLinearMeter,
    demand: optionFor(supplyType?.id, supplyType?.propertyName),
    park: byKey(parks, storedBooth.isBuildBrandPark),
    dispatch: optionFor(storedBooth.isHeaderUnion, storedBooth.isHeaderUnionText),
    // A supplier that was typed has no code.
    supplier: storedBooth.supplierName
      ? { key: storedBooth.supplierCode ?? '', name: storedBooth.supplierName }
      : undefined,
    cost: storedBooth.estimatedCost,
    finish: storedBooth.finishDate,
    remark: storedBooth.remark,
    pieces: storedBooth.targetNumber ?? '',
    amount: storedBooth.targetMoney ?? '',
    size: storedBooth.annualSalesScale,
  };
}

/** Form values of a stored report, or of a new one. */
export const boothReportOf = (
  storedReport?: StoredBoothReport,
  blankBooth: Booth = {},
): BoothReport => ({
  blankBooth,
  id: storedReport?.id ?? '0',
  organisation: optionFor(storedReport?.orgId, storedReport?.orgDto?.name),
  name: storedReport?.projectSupplyName ?? '',
  project: optionFor(storedReport?.projectPlanId, storedReport?.projectPlanText),
  description: storedReport?.remark ?? '',
  pictures: uploadsOf(storedReport?.attachs?.filter(isPictureAttachment)),
  otherFiles: (storedReport?.attachs ?? []).filter(file => !isPictureAttachment(file)),
  booths: (storedReport?.supplyDetailList ?? []).map(boothOf),
  deletedIds: [],
  stored: storedReport?.supplyDetailList ?? [],
});

/** The deleted ids, including those of stored booths that were just deleted. */
export function withDeletedBooths({
  stored,
  booths,
  deletedIds,
}: BoothReport): Pick<BoothReport, 'deletedIds'> {
  const remainingIds = booths.map(({ id }) => id);
  return {
    deletedIds: [
      ...new Set([
        ...deletedIds,
        ...stored.map(({ id }) => id).filter(id => !remainingIds.includes(id)),
      ]),
    ],
  };
}

const isMissing = (value: unknown) => value === undefined || value === '' || value === 0;
const isUnset = (option?: Option) => option?.key === undefined || option.key === '';

/** Required fields of a booth. The first missing one is reported. */
const requiredFields: [isMissing: (booth: Booth) => boolean, name: string][] = [
  [({ store }) => isUnset(store), '门店'],
  [({ special }) => !special?.name, '是否专卖店'],
  [({ group }) => isUnset(group), '物料组'],
  [({ office }) => isUnset(office), '所属办事处'],
  [({ area }) => isMissing(area), '展厅面积'],
  [({ metres }) => isMissing(metres), '展厅延米'],
  [({ demand }) => isUnset(demand), '需求类型'],
  [({ park }) => isUnset(park), '是否品牌园'],
  [({ dispatch }) => isUnset(dispatch), '派单类型'],
  [({ cost }) => isMissing(cost), '费用预估'],
  [({ finish }) => isMissing(finish), '要求完成时间'],
  [({ from, until }) => isMissing(from) || isMissing(until), '展台使用年限'],
  [({ pieces }) => pieces === '', '进场起一年内目标销量'],
  [({ amount }) => amount === '', '进场起一年内目标销售额'],
  [({ remark }) => isMissing(remark), '说明'],
];

function missingFieldMessage({ booths }: BoothReport): string | undefined {
  for (const [index, booth] of booths.entries()) {
    const [, field] = requiredFields.find(([missing]) => missing(booth)) ?? [];
    if (field) return `第${index + 1}条需求子单 ${field} 不能为空`;
  }
  return undefined;
}

export const boothChecks: Check<BoothReport>[] = [
  [({ organisation }) => isUnset(organisation), '请选择立项组织'],
  [({ name }) => !name, '请填写需求项目名称'],
  [({ project }) => isUnset(project), '请选择计划项目名称'],
  [({ booths }) => !booths.length, '请添加需求子单'],
  [missingFieldMessage, ''],
];

export const boothPayload = (report: BoothReport) => ({
  exhibitionStandDemandReportId: report.id,
  exhibitionStandDemandReportCode: '',
  orgId: report.organisation?.key,
  demandProjectName: report.name,
  planProjectId: report.project?.key,
  description: report.description,
  attachmentList: fileIds(report.pictures),
  detailVOList: report.booths.map(booth => ({
    id: booth.id ?? '',
    exhibitionStandReportId: report.id,
    materialGroupId: booth.group?.key,
    customerShopId: booth.store?.key,
    customerShopDetailId: booth.office?.detailId ?? '',
    shopArea: booth.area,
    shopLinearMeter: booth.metres,
    demandTypeId: booth.demand?.key,
    isBuildBrandPark: booth.park?.key,
    sendOrderTypeCode: booth.dispatch?.key,
    supplierCode: booth.supplier?.key ?? '',
    supplierName: booth.supplier?.name ?? '',
    estimatedCost: booth.cost,
    scheduledFinishTime: booth.finish,
    targetSalesValWithinOneYear: booth.pieces,
    targetSalesMoneyWithinOneYear: booth.amount,
    boothServiceLife: `${booth.from ?? ''}-${booth.until ?? ''}`,
    annualSalesScale: booth.size,
    remark: booth.remark,
  })),
  discardDetailIdList: report.deletedIds,
});
