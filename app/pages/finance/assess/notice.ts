import { MainApiClient as api, ask } from '../../../api';
import type { Assessment } from '../../../api/records/assessments';
import type { Id } from '../../../api/records/common';
import type { Step } from '../../../ComponentLibrary';

export const loadNotice = (id: Id) => ask(api.custAssessNotice_editSum_idnd_GET, { id });

export const agree = (id: Id) =>
  ask(
    api.custAssessNotice_confirm_idnd_GET,
    { id },
    { ok: ({ type }) => type === 'success', otherwise: '确认失败' },
  );

/** Accepted by the dealer, or automatically after some days without an answer. */
export const isAgreed = ({ noticeStatus: status }: Assessment) =>
  status === 'CONFIRMED' || status === 'APPEALCONFIRMED';

export const assessmentTitle = ({ noticeStatus: status }: Assessment) => {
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

/** The steps of an appeal. Those up to the current one are marked as done. */
export const assessmentSteps = ({ checkIndex }: Assessment): Step[] =>
  steps.map((step, index) => ({ ...step, done: index <= Number(checkIndex ?? -1) }));
