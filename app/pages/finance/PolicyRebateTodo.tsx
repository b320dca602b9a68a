import { terminal } from '../../api';
import type { Id } from '../../api/records/common';
import type { Rebate } from '../../api/records/rebates';
import {
  Card,
  DetailScreen,
  EmptyData,
  Lines,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { splitByComma } from '../../core/CommonUtils';
import { session } from '../../core/store';
import { RebateCard } from './rebates/RebateCard';
import { settledRebate, waitingRebate } from './rebates/rebate';
import { useSettling } from './rebates/useSettling';

export interface Params {
  monthDate: string;
  /** The settlements' numbers, joined by ","; a single one may come as a number. */
  id: Id;
  isRead: boolean;
}

async function settlements(id?: Id, done = false): Promise<Rebate[]> {
  const asked = {
    clearingSheetNoList: splitByComma(id),
    settlementStatus: '4',
    settlementType: done ? '0' : '',
    policyType: '',
    companyCode: '',
    monthDate: '',
    productCode: '',
    merchantMdmCode: session().customer?.customerCode,
  };
  if (done) {
    const { data } = await terminal('fetchDetailsForCompletedConfirmation', asked);
    return (data ?? []).map(settledRebate);
  }
  const { data } = await terminal('retrievePendingConfirmationSubmissions', asked);
  return (data?.pendingOrAppealDataVOList ?? []).map(waitingRebate);
}

/** A month's settlements, to which the dealer gives one answer. */
export default function PolicyRebateTodo() {
  const { monthDate = '', id, isRead } = useParams<Params>();
  const { agree, contest } = useSettling();
  const when = (sheets: Rebate[]) => !isRead && sheets.length;
  return (
    <DetailScreen<Rebate[]>
      title="政策对账单待办"
      load={() => settlements(id, isRead)}
      actions={[
        { ...agree, label: '确认', when, leaves: true },
        { ...contest, label: '申诉', when, leaves: true, main: true },
      ]}
    >
      {sheets => (
        <>
          <Card title={`月份：${monthDate}`}>
            <Text style={[s.fSize(12), s.lh(18), s.color(palette.muted)]}>
              请尽快确认超过3个工作日将自动确认,如有疑问可提交申诉。
            </Text>
          </Card>
          <Lines of={sheets}>
            {sheet => (
              <RebateCard
                key={sheet.settlementNumber}
                rebate={sheet}
                stage={isRead ? 2 : 1}
                more="查看"
              />
            )}
          </Lines>
          {!sheets.length && (
            <EmptyData
              type="暂无数据"
              title="本政策无法提供明细，如需核对请联系澜岳业务人员"
              style={[{ position: 'relative' }, s.mt(12), s.h(400)]}
            />
          )}
        </>
      )}
    </DetailScreen>
  );
}
