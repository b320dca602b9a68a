import type { ReactNode } from 'react';
import type { Assessment } from '../../../api/records/assessments';
import { Card, palette, AtomicStyles as s, Table, Text } from '../../../ComponentLibrary';

const textStyle = [s.fSize(14), s.lh(24), s.color(palette.ink)];

interface Props {
  notice: Assessment;
  /** Reason and amount. */
  sentence: string;
  /** The single assessments behind the amount. */
  children?: ReactNode;
}

/** The text of the maker's notice. */
export const Document = ({ notice, sentence, children }: Props) => (
  <Card>
    <Text style={[s.fSize(12), s.color(palette.muted)]}>通知单编号：{notice.noticeCode}</Text>
    <Text style={[textStyle, s.mt(8), s.fWeight('600')]}>{notice.agentCustomerName}：</Text>
    <Text style={[textStyle, s.mb(10)]}>
      {'\u00a0'.repeat(8)} {sentence}
    </Text>
    {children}
    <Table
      columns={[
        { title: '序号', value: (_, index) => index + 1, width: 14 },
        { title: '品类', value: 'shopTypeName', width: 24.4 },
        { title: '各品类分摊比例(%)', value: 'proportion', width: 31 },
        { title: '扣除金额(元)', value: 'deductionAmount', width: 30.6 },
      ]}
      rows={notice.details ?? []}
    />
    <Text style={[s.mt(10), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
      说明：各品类分摊比例来源于本年度截止{notice.endDate}（考核结束日期）各品类累计销售额比例。
    </Text>
    <Text style={[textStyle, s.mt(8), s.utxr]}>
      {notice.salesCenterName}
      {'\n'}
      {notice.noticeTime}
    </Text>
  </Card>
);
