import { type Option, optionFor } from '../../../api';
import type { ActivityCost, AgentActivityRecord } from '../../../api/records/agentActivities';
import type { Id } from '../../../api/records/common';
import type { UploadItem } from '../../../ComponentLibrary';
import { roundToCents, sum } from '../../../ComponentLibrary';
import { fileIds, uploadsOf } from '../attachments';

export const costCategories = [
  { key: 'matkl', name: '物料' },
  { key: 'media', name: '媒体' },
  { key: 'temp', name: '临促' },
  { key: 'gift', name: '礼品' },
  { key: 'tob', name: 'ToB' },
  { key: 'other', name: '其他' },
] as const;

type CostCategory = (typeof costCategories)[number]['key'];

export interface CostLine {
  /** New lines have none. */
  id?: Id;
  type: string;
  num: Id;
  price: Id;
  note: string;
  realNum: Id;
  realPrice: Id;
  total?: Id;
  realTotal?: Id;
}

/** The share of the costs that one material group bears. */
export interface ShareLine {
  id?: Id;
  group?: Option;
  share: string;
  /** Expected sales, in ten thousand yuan. */
  expected?: Id;
  writeOff?: string;
}

export interface AgentActivity extends Record<CostCategory, CostLine[]> {
  stored?: AgentActivityRecord;
  centre?: Option;
  office?: Option;
  month: string;
  agent?: Option;
  distributors?: Option[];
  shops?: Option[];
  theme: string;
  place: string;
  attribute?: Option;
  /** In ten thousand yuan. */
  target: string;
  start: string;
  end: string;
  /** Total investment, in yuan. */
  total: string;
  adCompany: string;
  manager?: Option;
  content: string;
  pictures: UploadItem[];
  summaries: UploadItem[];
  vouchers: UploadItem[];
  /** Actual investment, in yuan. */
  realTotal: string;
  /** The open tab. */
  open: CostCategory | 'shares';
  shares: ShareLine[];
  /** Deleted lines that were stored, in the order of deletion. */
  deletedIds: Id[];
}

const optionsFrom = ([joinedKeys = '']: string[] = [], joinedNames = ''): Option[] => {
  const names = joinedNames.split(',');
  return joinedKeys
    ? joinedKeys.split(',').map((key, index) => ({ key, name: names[index] ?? '' }))
    : [];
};

const byCategory = <Value>(createValue: (key: CostCategory) => Value) =>
  Object.fromEntries(costCategories.map(({ key }) => [key, createValue(key)])) as Record<
    CostCategory,
    Value
  >;

const costLine = (line: ActivityCost): CostLine => ({
  id: line.id,
  type: line.type ?? '',
  note: line.remark ?? '',
  num: Number(line.num) || '',
  price: Number(line.price) || '',
  realNum: Number(line.realNum) || '',
  realPrice: Number(line.realPrice) || '',
  total: line.total,
  realTotal: line.realTotal,
});

/** Form values of a stored activity, or of a new one. */
export const activityOf = (storedActivity?: AgentActivityRecord): AgentActivity => ({
  stored: storedActivity,
  centre: optionFor(storedActivity?.marketCenterId, storedActivity?.marketCenterName),
  office: optionFor(storedActivity?.orgId, storedActivity?.orgName),
  month: storedActivity?.applyMonth ?? '',
  agent: optionFor(storedActivity?.custInfoId, storedActivity?.custInfoId_name),
  distributors: optionsFrom(storedActivity?.fxCust, storedActivity?.fxCustName),
  shops: optionsFrom(storedActivity?.cyShop, storedActivity?.cyShopName),
  theme: storedActivity?.activityTheme ?? '',
  place: storedActivity?.activityPlace ?? '',
  attribute: optionFor(storedActivity?.activityAttributeId, storedActivity?.activityAttributeText),
  target: `${storedActivity?.activityTarget ?? ''}`,
  start: storedActivity?.applyStartTime ?? '',
  end: storedActivity?.applyEndTime ?? '',
  total: `${storedActivity?.totalMoney ?? ''}`,
  adCompany: storedActivity?.adCompany ?? '',
  content: storedActivity?.content ?? '',
  pictures: uploadsOf(storedActivity?.attachs),
  summaries: uploadsOf(storedActivity?.sumUpAttachs),
  vouchers: uploadsOf(storedActivity?.voucherAttachs),
  realTotal: '',
  open: 'shares',
  shares: (storedActivity?.productLineDtoList ?? []).map(line => ({
    id: line.id,
    group: optionFor(line.matklId, line.matklName),
    share: `${line.applyCost ?? ''}`,
    expected: line.writeOffAmount,
  })),
  ...byCategory(key => (storedActivity?.[`${key}DtoList`] ?? []).map(costLine)),
  deletedIds: [],
});

const amountOf = (num: Id, price: Id) => roundToCents((Number(num) || 0) * (Number(price) || 0));

export const plannedAmount = ({ num, price }: CostLine) => amountOf(num, price);
export const actualAmount = ({ realNum, realPrice }: CostLine) => amountOf(realNum, realPrice);

export const costTotals = (lines: CostLine[]) => ({
  num: sum(lines, ({ num }) => num),
  amount: sum(lines, plannedAmount),
  realNum: sum(lines, ({ realNum }) => realNum),
  realAmount: sum(lines, actualAmount),
});

/** Total planned or actual costs, over all categories. */
export const activityCosts = (activity: AgentActivity, field: 'amount' | 'realAmount') =>
  sum(costCategories, ({ key }) => costTotals(activity[key])[field]);

const allLines = (activity: AgentActivity) => [
  ...activity.shares,
  ...costCategories.flatMap(({ key }) => activity[key] as { id?: Id }[]),
];

/** The deleted ids, including those of stored lines that were just deleted. */
export function withDeletedLines(activity: AgentActivity): Pick<AgentActivity, 'deletedIds'> {
  const remainingIds = allLines(activity).map(({ id }) => id);
  const storedLines = activity.stored ? allLines(activityOf(activity.stored)) : [];
  const deletedIds = storedLines.flatMap(({ id }) =>
    id === undefined || remainingIds.includes(id) ? [] : [id],
  );
  return { deletedIds: [...new Set([...activity.deletedIds, ...deletedIds])] };
}

const files = (items: UploadItem[]) => fileIds(items).map(id => ({ id }));
const keysOf = (options: Option[] = []) => options.map(({ key }) => key);

const headPayload = (activity: AgentActivity) => ({
  marketCenterId: activity.centre?.key,
  orgId: activity.office?.key,
  applyMonth: activity.month,
  custInfoId: activity.agent?.key,
  activityTheme: activity.theme,
  activityPlace: activity.place,
  activityTarget: activity.target,
  fxCust: keysOf(activity.distributors),
  totalMoney: activity.total,
  adCompany: activity.adCompany,
  bscManager: activity.manager?.key,
  content: activity.content,
  attachs: files(activity.pictures),
  activityAttributeId: activity.attribute?.key,
  processInstId: activity.stored?.processInstId ?? '',
  applyStartTime: activity.start,
  applyEndTime: activity.end,
});

const plannedPayload = (line: CostLine) => ({
  id: line.id ?? '',
  type: line.type,
  num: line.num,
  price: line.price,
  total: plannedAmount(line),
  remark: line.note,
});

const costsPayload = (activity: AgentActivity, toPayload: (line: CostLine) => object) =>
  Object.fromEntries(
    costCategories.map(({ key }) => [`${key}DtoList`, activity[key].map(toPayload)]),
  );

const sharePayload = ({ id = '', group }: ShareLine) => ({
  id,
  matklId: group?.key ?? '',
  matklName: group?.name ?? '',
});

export function applicationPayload(activity: AgentActivity) {
  const remainingFiles = fileIds(activity.pictures).map(String);
  return {
    ...headPayload(activity),
    id: activity.stored?.id ?? 0,
    cyShop: keysOf(activity.shops),
    ...costsPayload(activity, plannedPayload),
    productLineDtoList: activity.shares.map(line => ({
      ...sharePayload(line),
      applyCost: line.share || '0',
    })),
    delDetails: activity.deletedIds,
    deleteAttachs: (activity.stored?.attachs ?? []).filter(
      ({ id }) => !remainingFiles.includes(`${id}`),
    ),
  };
}

export const writeOffPayload = (activity: AgentActivity) => ({
  ...headPayload(activity),
  id: activity.stored?.id,
  sumUpAttachs: files(activity.summaries),
  voucherAttachs: files(activity.vouchers),
  ...costsPayload(activity, line => ({
    ...plannedPayload(line),
    num: line.num || 0,
    realTotal: actualAmount(line),
    realPrice: line.realPrice,
    realNum: line.realNum || 0,
  })),
  productLineDtoList: activity.shares.map(line => ({
    ...sharePayload(line),
    writeOffAmount: line.writeOff ?? '',
  })),
  delDetails: [],
  deleteAttachs: [],
  realTotalMoney: activity.realTotal,
  activityReal: '',
  activityShopReal: '',
  activityChannelReal: '',
});
