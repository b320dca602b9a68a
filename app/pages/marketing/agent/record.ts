import { type Option, optionFor } from '../../../api';
import type { ActivityCost, AgentActivityRecord } from '../../../api/records/agentActivities';
import type { Id } from '../../../api/records/common';
import type { UploadItem } from '../../../ComponentLibrary';
import { cents, sum } from '../../../ComponentLibrary';
import { fileIds, uploadsOf } from '../attachments';

/** What an activity costs, by what it is spent on. */
export const costs = [
  { key: 'matkl', name: '物料' },
  { key: 'media', name: '媒体' },
  { key: 'temp', name: '临促' },
  { key: 'gift', name: '礼品' },
  { key: 'tob', name: 'ToB' },
  { key: 'other', name: '其他' },
] as const;

type Cost = (typeof costs)[number]['key'];

/** Something that is paid for: as it was planned, and as it came. */
export interface CostLine {
  /** Of the stored line; a new one has none. */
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

/** What one material group bears of the cost. */
export interface ShareLine {
  id?: Id;
  group?: Option;
  share: string;
  /** What it was to sell. */
  expected?: Id;
  writeOff?: string;
}

export interface AgentActivity extends Record<Cost, CostLine[]> {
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
  /** All that is invested, in yuan. */
  total: string;
  adCompany: string;
  manager?: Option;
  content: string;
  pictures: UploadItem[];
  summaries: UploadItem[];
  vouchers: UploadItem[];
  /** What was invested in the end. */
  realTotal: string;
  /** The lines that are shown. */
  open: Cost | 'shares';
  shares: ShareLine[];
  /** Stored lines that are gone, in the order in which they went. */
  gone: Id[];
}

const choices = ([codes = '']: string[] = [], named = ''): Option[] => {
  const names = named.split(',');
  return codes ? codes.split(',').map((key, place) => ({ key, name: names[place] ?? '' })) : [];
};

const byCost = <Value>(of: (key: Cost) => Value) =>
  Object.fromEntries(costs.map(({ key }) => [key, of(key)])) as Record<Cost, Value>;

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

/** What a form holds of a stored activity; an empty one without it. */
export const activityOf = (stored?: AgentActivityRecord): AgentActivity => ({
  stored,
  centre: optionFor(stored?.marketCenterId, stored?.marketCenterName),
  office: optionFor(stored?.orgId, stored?.orgName),
  month: stored?.applyMonth ?? '',
  agent: optionFor(stored?.custInfoId, stored?.custInfoId_name),
  distributors: choices(stored?.fxCust, stored?.fxCustName),
  shops: choices(stored?.cyShop, stored?.cyShopName),
  theme: stored?.activityTheme ?? '',
  place: stored?.activityPlace ?? '',
  attribute: optionFor(stored?.activityAttributeId, stored?.activityAttributeText),
  target: `${stored?.activityTarget ?? ''}`,
  start: stored?.applyStartTime ?? '',
  end: stored?.applyEndTime ?? '',
  total: `${stored?.totalMoney ?? ''}`,
  adCompany: stored?.adCompany ?? '',
  content: stored?.content ?? '',
  pictures: uploadsOf(stored?.attachs),
  summaries: uploadsOf(stored?.sumUpAttachs),
  vouchers: uploadsOf(stored?.voucherAttachs),
  realTotal: '',
  open: 'shares',
  shares: (stored?.productLineDtoList ?? []).map(line => ({
    id: line.id,
    group: optionFor(line.matklId, line.matklName),
    share: `${line.applyCost ?? ''}`,
    expected: line.writeOffAmount,
  })),
  ...byCost(key => (stored?.[`${key}DtoList`] ?? []).map(costLine)),
  gone: [],
});

const product = (num: Id, price: Id) => cents((Number(num) || 0) * (Number(price) || 0));

export const planned = ({ num, price }: CostLine) => product(num, price);
export const spent = ({ realNum, realPrice }: CostLine) => product(realNum, realPrice);

/** What the lines of one kind come to. */
export const costTotals = (lines: CostLine[]) => ({
  num: sum(lines, ({ num }) => num),
  amount: sum(lines, planned),
  realNum: sum(lines, ({ realNum }) => realNum),
  realAmount: sum(lines, spent),
});

/** All that is planned, or was spent in the end, whatever it is for. */
export const activityCosts = (activity: AgentActivity, of: 'amount' | 'realAmount') =>
  sum(costs, ({ key }) => costTotals(activity[key])[of]);

const linesOf = (activity: AgentActivity) => [
  ...activity.shares,
  ...costs.flatMap(({ key }) => activity[key] as { id?: Id }[]),
];

/** Adds the stored lines that the user has just deleted. */
export function withDeletedLines(activity: AgentActivity): Pick<AgentActivity, 'gone'> {
  const there = linesOf(activity).map(({ id }) => id);
  const before = activity.stored ? linesOf(activityOf(activity.stored)) : [];
  const gone = before.flatMap(({ id }) => (id === undefined || there.includes(id) ? [] : [id]));
  return { gone: [...new Set([...activity.gone, ...gone])] };
}

const files = (items: UploadItem[]) => fileIds(items).map(id => ({ id }));
const keys = (chosen: Option[] = []) => chosen.map(({ key }) => key);

const headOf = (activity: AgentActivity) => ({
  marketCenterId: activity.centre?.key,
  orgId: activity.office?.key,
  applyMonth: activity.month,
  custInfoId: activity.agent?.key,
  activityTheme: activity.theme,
  activityPlace: activity.place,
  activityTarget: activity.target,
  fxCust: keys(activity.distributors),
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

const plannedLine = (line: CostLine) => ({
  id: line.id ?? '',
  type: line.type,
  num: line.num,
  price: line.price,
  total: planned(line),
  remark: line.note,
});

const costsOf = (activity: AgentActivity, sent: (line: CostLine) => object) =>
  Object.fromEntries(costs.map(({ key }) => [`${key}DtoList`, activity[key].map(sent)]));

const shareOf = ({ id = '', group }: ShareLine) => ({
  id,
  matklId: group?.key ?? '',
  matklName: group?.name ?? '',
});

/** What applies for an activity. */
export function planOf(activity: AgentActivity) {
  const kept = fileIds(activity.pictures).map(String);
  return {
    ...headOf(activity),
    id: activity.stored?.id ?? 0,
    cyShop: keys(activity.shops),
    ...costsOf(activity, plannedLine),
    productLineDtoList: activity.shares.map(line => ({
      ...shareOf(line),
      applyCost: line.share || '0',
    })),
    delDetails: activity.gone,
    deleteAttachs: (activity.stored?.attachs ?? []).filter(({ id }) => !kept.includes(`${id}`)),
  };
}

/** What tells the back end how it went, and what it has cost. */
export const writeOffOf = (activity: AgentActivity) => ({
  ...headOf(activity),
  id: activity.stored?.id,
  sumUpAttachs: files(activity.summaries),
  voucherAttachs: files(activity.vouchers),
  ...costsOf(activity, line => ({
    ...plannedLine(line),
    num: line.num || 0,
    realTotal: spent(line),
    realPrice: line.realPrice,
    realNum: line.realNum || 0,
  })),
  productLineDtoList: activity.shares.map(line => ({
    ...shareOf(line),
    writeOffAmount: line.writeOff ?? '',
  })),
  delDetails: [],
  deleteAttachs: [],
  realTotalMoney: activity.realTotal,
  activityReal: '',
  activityShopReal: '',
  activityChannelReal: '',
});
