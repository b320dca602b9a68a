import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Step } from '../../../ComponentLibrary';

/** How far a dealer fell short in one thing, and what it pays for that. */
export interface Gap {
  id: Id;
  noticeType?: string;
  noticeTypeName?: string;
  startDate?: string;
  endDate?: string;
  /** What was expected, and what was done. */
  exceptCount?: Id;
  actualCount?: Id;
  /** What is left of the gap, and what was let go before. */
  actualAssessCount?: Id;
  assessDecreaseCount?: Id;
  standardPrice?: Id;
  actualAssessMoney?: Id;
}

interface Share {
  shopTypeName?: string;
  proportion?: Id;
  deductionAmount?: Id;
}

/** What was said of a gap in an appeal, and what came of it. */
export interface Plea {
  noticeTypeName?: string;
  appealDecreaseCount?: Id;
  appealReason?: string;
  agreeDecreaseCount?: Id;
  appealDecreaseMoney?: Id;
  attaches?: { url?: string }[];
}

type Status = 'ISSUED' | 'INAPPEAL' | 'APPEALED' | 'CONFIRMED' | 'APPEALCONFIRMED';

/** What the maker takes off for a month in which its dealer fell short. */
export interface Notice extends Omit<Gap, 'id'> {
  noticeStatus?: Status;
  noticeCode?: string;
  agentCustomerName?: string;
  month?: string;
  differenceCount?: Id;
  salesCenterName?: string;
  noticeTime?: string;
  details?: Share[];
  noticeList?: Gap[];
  /** The last step of the appeal that was reached, from 0. */
  checkIndex?: Id;
  appealTimeStr?: string;
  appealResult?: string;
  appealReason?: string;
  reasonExplain?: string;
  appealDecreaseCount?: Id;
  agreeDecreaseCount?: Id;
  appealCheckContent?: string;
  finalCount?: Id;
  finalMoney?: Id;
  fillReason?: string;
  appealList?: Plea[];
  affirmuCust?: string;
  affirmTimeStr?: string;
}

export const noticeOf = (id: Id): Promise<Notice> =>
  ask(api.custAssessNotice_editSum_idnd_GET, { id }, { pick: 'data' });

export const agree = (id: Id) =>
  ask(
    api.custAssessNotice_confirm_idnd_GET,
    { id },
    { ok: ({ type }) => type === 'success', pick: '', otherwise: '确认失败' },
  );

/** By the dealer, or by itself once nobody has answered for some days. */
export const isAgreed = ({ noticeStatus: status }: Notice) =>
  status === 'CONFIRMED' || status === 'APPEALCONFIRMED';

export const titleOf = ({ noticeStatus: status }: Notice) => {
  if (status === 'ISSUED') return '考核通知单处理';
  return status === 'APPEALED' || status === 'INAPPEAL' ? '考核通知单申诉' : '考核通知单详情';
};

const steps = [
  { title: '开始', icon: 'sslc_start' },
  { title: '商家发起', icon: 'sslc_sjfq' },
  { title: '营销中心', note: '客户发展部长', icon: 'sslc_fzbz' },
  { title: '营销中心', note: '总经理', icon: 'sslc_zjl' },
  { title: '中国区营销总部', note: '客户发展部', icon: 'sslc_zjl' },
  { title: '结束', icon: 'sslc_correct' },
];

/** Who has an appeal before them. */
export const stepsOf = ({ checkIndex }: Notice): Step[] =>
  steps.map((step, index) => ({ ...step, done: index <= Number(checkIndex ?? -1) }));
