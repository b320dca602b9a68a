import { View } from 'react-native';
import { MainApiClient as api, ask, type Option, optionsOf, pages } from '../../api';
import type { ListedAssessment } from '../../api/records/assessments';
import type { Id } from '../../api/records/common';
import {
  Actions,
  Card,
  choice,
  dateRange,
  dayOf,
  type Fact,
  Facts,
  joined,
  ListScreen,
  palette,
  phrase,
  AtomicStyles as s,
  Tag,
} from '../../ComponentLibrary';
import type { FilterDates } from '../../components/filter/fields';
import { NavigationService } from '../../core/NavigationService';

/** The options of a filter are part of the configuration of the list's form. */
const optionsFor = (field: string) => async (): Promise<Option[]> => {
  const params = await ask(api.comm_systemConfigFormItemnd_GET, { formCode: 'custAssessNotice' });
  return optionsOf(params?.find(param => param.field === field)?.dictList ?? []);
};

const bar = [
  choice('类型', 'noticeType', optionsFor('noticeType')),
  choice('状态', 'noticeStatus', optionsFor('noticeStatus')),
];

const drawer = [
  dateRange('时间', 'createdDateStart', 'createdDateEnd', {
    placeholders: ['开始时间', '结束时间'],
    // Users pick days, but the back end expects months.
    toTerms: ({ start, end }: FilterDates = {}) => ({
      createdDateStart: dayOf(start, 'YYYY-MM'),
      createdDateEnd: dayOf(end, 'YYYY-MM'),
    }),
  }),
];

const states: Record<string, [name: string, colour: string]> = {
  ISSUED: ['待确认', palette.alert],
  APPEALED: ['待确认', palette.alert],
  CONFIRMED: ['已确认', palette.accent],
  APPEALCONFIRMED: ['已确认', palette.accent],
  INAPPEAL: ['申诉中', palette.alert],
};

export function assessmentFacts(notice: ListedAssessment): Fact[] {
  const { appealResult, finalMoney, actualAssessMoney, agreeDecreaseCount } = notice;
  const wasAppealed = ['APPEALED', 'APPEALCONFIRMED', 'INAPPEAL'].includes(
    notice.noticeStatus ?? '',
  );
  const countText = (count?: Id) => phrase`${count}个`;
  const money = appealResult === '申诉成功' ? finalMoney : actualAssessMoney;
  const half = { half: true };
  return [
    ['缺口：', countText(notice.differenceCount), half],
    [
      '减免缺口：',
      countText(notice.assessDecreaseCount),
      { ...half, when: Number(notice.assessDecreaseCount) },
    ],
    ['考核金额：', phrase`${notice.assessMoney}元`, { when: wasAppealed }],
    ['申诉减免缺口：', countText(notice.appealDecreaseCount), { ...half, when: wasAppealed }],
    [
      '同意减免缺口：',
      countText(agreeDecreaseCount),
      { ...half, when: wasAppealed && agreeDecreaseCount !== undefined },
    ],
    ['实际考核缺口：', countText(notice.actualAssessCount), half],
    ['实际考核金额：', phrase`${money}元`, { ...half, colour: palette.alert }],
    ['审批意见：', notice.appealCheckContent, { when: notice.appealCheckContent }],
    ['', joined(' - ', notice.salesCenterCode, notice.salesCenterName)],
    ['单据日期', notice.noticeTime, { fallback: '' }],
  ];
}

/** Assessment notices: the targets that the dealer missed, and what it pays for that. */
export default function AssessInfoList() {
  return (
    <ListScreen<ListedAssessment>
      title="考核通知单"
      bar={bar}
      drawer={drawer}
      sendsEmpty
      load={(terms, pageNo) =>
        pages(api.fast_cust_custAssessNotice_pagend_POST, {
          ...terms,
          _loading: true,
          pageNo,
          pageSize: 10,
        })
      }
      row={notice => {
        const [state, colour] = states[notice.noticeStatus ?? ''] ?? [];
        return (
          <Card title={notice.noticeCode} right={state} rightColour={colour}>
            <View style={s.udr}>
              <Tag text={notice.noticeTypeName} />
            </View>
            <Facts small rows={assessmentFacts(notice)} />
            <Actions
              row={notice}
              of={[
                {
                  label: '查看详情',
                  run: ({ id, noticeType }) =>
                    NavigationService.navigate(
                      noticeType === 'ZDGF' ? 'AssessInfoDetail' : 'AssessInfoDetail2x',
                      { id },
                    ),
                },
              ]}
            />
          </Card>
        );
      }}
      reloadOn="focus"
      empty="资金认领"
    />
  );
}
