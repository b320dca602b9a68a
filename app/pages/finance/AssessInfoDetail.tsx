import type { Assessment } from '../../api/records/assessments';
import { Card, Facts, StepBar } from '../../ComponentLibrary';
import { changeDX } from '../../core/CommonUtils';
import { blankAppeal, singleFields } from './assess/appeal';
import { Document } from './assess/Document';
import { NoticeForm } from './assess/NoticeForm';
import { assessmentSteps } from './assess/notice';

const sentence = ({ month = '', standardPrice = '', actualAssessMoney: money }: Assessment) =>
  `${month}，因您辖区内分销客户终端规范未达标准，根据月度运营管理要求，对不规范项按${standardPrice}元/元/店/项/次考核共计${money ?? ''}元（大写金额：${Number(money) ? changeDX(Number(money)) : ''}），将于差中扣除。其中：`;

/** The value with its unit. Empty if there is no value. */
const withUnit = (value: unknown, unit: string) => (Number(value) ? `${value}${unit}` : '');

const AppealCard = ({ of }: { of: Assessment }) => (
  <Card title="申诉信息">
    <Facts
      rows={[
        ['申诉原因：', of.appealReason],
        ['原因说明：', of.reasonExplain],
        ['申诉减免缺口：', withUnit(of.appealDecreaseCount, '个')],
        [
          '同意减免缺口：',
          withUnit(of.agreeDecreaseCount, '个'),
          { when: Number(of.agreeDecreaseCount) },
        ],
        ['审批意见：', of.appealCheckContent, { when: of.appealCheckContent }],
        ['实际考核缺口：', withUnit(of.finalCount, '个')],
        ['实际考核金额：', withUnit(of.finalMoney, '元')],
        ['失败原因：', of.fillReason, { when: of.noticeStatus !== 'INAPPEAL' }],
      ]}
    />
  </Card>
);

/**
 * An assessment notice for stores that don't meet the standards, with the amount that the dealer
 * pays.
 */
export default function AssessInfoDetail() {
  return (
    <NoticeForm
      initialValues={sheet => {
        const [first] = sheet.noticeList ?? [];
        if (!first) throw new Error('考核通知单不存在');
        return { notice: { ...first, details: sheet.details }, appeals: [blankAppeal(first)] };
      }}
      lines={{
        label: '申诉信息',
        fields: ({ notice }) => singleFields(notice.differenceCount),
      }}
    >
      {notice => (
        <>
          <Document notice={notice} sentence={sentence(notice)} />
          {notice.noticeStatus === 'INAPPEAL' && (
            <Card title="申诉流程">
              <StepBar steps={assessmentSteps(notice)} />
            </Card>
          )}
          {!['ISSUED', 'CONFIRMED'].includes(notice.noticeStatus ?? '') && (
            <AppealCard of={notice} />
          )}
        </>
      )}
    </NoticeForm>
  );
}
