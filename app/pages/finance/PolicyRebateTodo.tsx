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
  /** Numbers of the settlements, separated by commas. A single one may be a number. */
  id: Id;
  isRead: boolean;
}

async function loadSettlements(id?: Id, isDone = false): Promise<Rebate[]> {
  const fields = {
    clearingSheetNoList: splitByComma(id),
    settlementStatus: '4',
    settlementType: isDone ? '0' : '',
    policyType: '',
    companyCode: '',
    monthDate: '',
    productCode: '',
    merchantMdmCode: session().customer?.customerCode,
  };
  if (isDone) {
    const { data } = await terminal('fetchDetailsForCompletedConfirmation', fields);
    return (data ?? []).map(settledRebate);
  }
  const { data } = await terminal('retrievePendingConfirmationSubmissions', fields);
  return (data?.pendingOrAppealDataVOList ?? []).map(waitingRebate);
}

/** A to-do with the settlements of one month, which the dealer confirms or contests together. */
export default function PolicyRebateTodo() {
  const { monthDate = '', id, isRead } = useParams<Params>();
  const { agree, contest } = useSettling();
  const canAnswer = (sheets: Rebate[]) => !isRead && sheets.length;
  return (
    <DetailScreen<Rebate[]>
      title="政策对账单待办"
      load={() => loadSettlements(id, isRead)}
      actions={[
        { ...agree, label: '确认', when: canAnswer, leavesPage: true },
        { ...contest, label: '申诉', when: canAnswer, leavesPage: true, main: true },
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
                buttonLabel="查看"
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
