import { View } from 'react-native';
import type { Assessment, AssessmentGap, AssessmentPlea } from '../../api/records/assessments';
import {
  Card,
  Facts,
  joined,
  Pictures,
  palette,
  phrase,
  SectionTitle,
  StepBar,
  AtomicStyles as s,
  spanOf,
  Tag,
  Text,
} from '../../ComponentLibrary';
import { blankAppeal, severalFields } from './assess/appeal';
import { Document } from './assess/Document';
import { NoticeForm } from './assess/NoticeForm';
import { assessmentSteps } from './assess/notice';

const targetAndActual = (gap: AssessmentGap, unit: string) => [
  phrase`目标${gap.exceptCount}${unit}`,
  phrase`完成${gap.actualCount}${unit}`,
];

/** Types of assessments: colour, texts with target and actual numbers, and the price's unit. */
const kinds: Record<
  string,
  [colour: string, done: (gap: AssessmentGap) => string[], price: string]
> = {
  SCPD: [
    palette.accent,
    gap => [phrase`应跑动${gap.exceptCount}个门店`, phrase`实际跑动${gap.actualCount}个门店`],
    '元/个',
  ],
  FXWLTZ: ['#F53F3F', gap => targetAndActual(gap, '个'), '元/人'],
  CXHD: ['#1677FF', gap => targetAndActual(gap, '场'), '元/场次'],
  PXSS: ['#722ED1', gap => targetAndActual(gap, '个'), '元/人'],
};

function GapCard({ gap }: { gap: AssessmentGap }) {
  const [colour, textsOf, price] = kinds[gap.noticeType ?? ''] ?? [];
  if (!colour || !textsOf) return null;
  return (
    <View style={[s.mb(8), s.pa(10), s.radiusA(8), s.bgColor(`${colour}12`)]}>
      <View style={[s.udr, s.uac, s.ujb, s.mb(4)]}>
        <Tag text={gap.noticeTypeName} colour={colour} filled />
        <Text style={[s.fSize(12), s.color(palette.muted)]}>
          {spanOf(gap.startDate, gap.endDate)}
        </Text>
      </View>
      <Text style={[s.fSize(13), s.lh(21), s.color(palette.ink)]}>
        {joined(
          '，',
          ...textsOf(gap),
          phrase`缺口${gap.actualAssessCount}个`,
          phrase`已减免${gap.assessDecreaseCount}个`,
        )}
        。{phrase`按${gap.standardPrice}${price}考核`}
        {phrase`共计考核金额为${gap.actualAssessMoney}元。`}
      </Text>
    </View>
  );
}

function PleaCard({ plea }: { plea: AssessmentPlea }) {
  const pictures = (plea.attaches ?? []).flatMap(({ url }) => url ?? []);
  return (
    <Card title={plea.noticeTypeName}>
      <Facts
        rows={[
          ['申诉减免缺口：', phrase`${plea.appealDecreaseCount}个`],
          ['申诉原因：', plea.appealReason],
          ['同意减免缺口：', phrase`${plea.agreeDecreaseCount}个`],
          ['减免金额：', phrase`${plea.appealDecreaseMoney}元`],
          ['证明文件：', <Pictures key="pictures" urls={pictures} />, { when: pictures.length }],
        ]}
      />
    </Card>
  );
}

function Outcome({ of: notice }: { of: Assessment }) {
  const { noticeStatus, appealResult, fillReason, appealTimeStr } = notice;
  const isPending = noticeStatus === 'INAPPEAL';
  const isSuccessful = appealResult === '申诉成功';
  return (
    <>
      <Card title="商家申诉">
        {isPending && <StepBar steps={assessmentSteps(notice)} />}
        <Facts
          rows={[
            [
              '申述结果:',
              appealResult,
              { when: !isPending, colour: isSuccessful ? palette.accent : palette.alert },
            ],
            ['失败原因:', fillReason, { when: !isPending && appealResult === '申诉失败' }],
            ['申诉时间:', appealTimeStr],
          ]}
        />
      </Card>
      <SectionTitle>申诉详情</SectionTitle>
      {notice.appealList?.map((plea, index) => (
        <PleaCard key={index} plea={plea} />
      ))}
    </>
  );
}

const sentence = ({ month = '', actualAssessMoney = '' }: Assessment) =>
  `${month}，根据月度运营管理要求，针对市场跑动，分销网络拓展，促销活动执行和培训实施情况进行考核。共计考核金额：${actualAssessMoney}元， 于本月差中扣除。其中：`;

/** An assessment notice for a month in which the dealer missed its targets. */
export default function AssessInfoDetail2x() {
  return (
    <NoticeForm
      initialValues={notice => ({ notice, appeals: [] })}
      lines={{
        section: '商家申诉',
        label: '申诉',
        add: '添加申诉',
        fields: ({ notice, appeals }) => severalFields(notice.noticeList ?? [], appeals),
        newLine: () => blankAppeal(),
        max: ({ notice }) => notice.noticeList?.length ?? 0,
      }}
    >
      {notice => (
        <>
          <Document notice={notice} sentence={sentence(notice)}>
            {notice.noticeList?.map(gap => (
              <GapCard key={gap.id} gap={gap} />
            ))}
          </Document>
          {!['ISSUED', 'CONFIRMED'].includes(notice.noticeStatus ?? '') && <Outcome of={notice} />}
        </>
      )}
    </NoticeForm>
  );
}
