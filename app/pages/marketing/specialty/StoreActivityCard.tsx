import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { ListedStoreActivity } from '../../../api/records/storeActivities';
import {
  type Action,
  Actions,
  Card,
  Image,
  NavigationService,
  palette,
  phrase,
  AtomicStyles as s,
  spanOf,
  Text,
} from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';

const hasStatus =
  (...statuses: string[]) =>
  ({ status }: ListedStoreActivity) =>
    statuses.includes(status);

const actions = (changeStatus: () => void): Action<ListedStoreActivity>[] => [
  {
    label: '报名详情',
    when: hasStatus('未开始', '进行中', '已结束'),
    run: ({ activityTheme: specialActivityName }) =>
      NavigationService.navigate('UserList', { specialActivityName }),
  },
  {
    label: '销售返利',
    when: ({ showSalesRebate }) => isOne(showSalesRebate),
    run: ({ id, reviewStatusShow, checkStatusShow }) =>
      NavigationService.navigate('SalesRebate', { id, reviewStatusShow, checkStatusShow }),
  },
  {
    label: '反馈照片',
    when: ({ feedback }) => feedback,
    run: ({ id, activityTheme, activityLabelId }) =>
      NavigationService.navigate('ActivityFeedback', {
        id,
        title: activityTheme && `${activityTheme}反馈`,
        activityLabelId,
      }),
  },
  {
    label: '分享海报',
    when: hasStatus('未开始', '进行中'),
    run: ({ activityPoster }) =>
      NavigationService.navigate('SharePoster', { imgUrl: activityPoster }),
  },
  {
    label: '删除',
    when: hasStatus('待修改'),
    confirm: ({ activityTheme = '' }) => ({
      title: '提示',
      content: `删除后不可恢复，确认删除${activityTheme}？`,
      ok: '继续',
    }),
    send: ({ id, activityTheme = '' }) =>
      ask(api.exclusiveActivity_deletend_GET, { activityId: id }).then(() => activityTheme),
    done: theme => `${theme}已成功删除`,
  },
  {
    label: '编辑',
    main: true,
    when: ({ isEdit }) => isEdit === 'true',
    run: ({ id, houseName = '' }) =>
      NavigationService.navigate('AddSpecialtyMarketActivity', {
        communityName: houseName,
        activityId: id,
        changeStatus,
      }),
  },
  {
    label: '撤回',
    when: hasStatus('待审批'),
    confirm: ({ activityTheme = '' }) => ({
      title: '提示',
      content: `确认撤回${activityTheme}审批流程？`,
      ok: '继续',
    }),
    send: ({ id, activityTheme = '' }) =>
      ask(api.exclusiveActivity_withdrawnd_GET, { activityId: id }).then(() => activityTheme),
    done: theme => `${theme}已成功撤回`,
  },
];

const colours: Record<string, string> = {
  待审批: palette.alert,
  待修改: palette.alert,
  未开始: palette.muted,
  已结束: palette.muted,
};

interface CounterProps {
  name: string;
  value?: Id;
  unit?: string;
}

/** A figure, highlighted unless it's 0. */
const Counter = ({ name, value = 0, unit = '' }: CounterProps) => (
  <View style={[s.w_('33%'), s.mt(6)]}>
    <Text
      style={[
        ...[s.fSize(13), s.lh(18), s.fWeight('500')],
        s.color(Number.parseFloat(`${value}`) ? palette.waiting : palette.muted),
      ]}
    >
      {value}
      <Text style={s.fSize(11)}>{unit}</Text>
    </Text>
    <Text style={[s.fSize(11), s.lh(16), s.color(palette.muted)]}>{name}</Text>
  </View>
);

interface Props {
  activity: ListedStoreActivity;
  /** Called after the activity was saved. */
  changeStatus: () => void;
}

export function StoreActivityCard({ activity, changeStatus }: Props) {
  const { showSalesRebate, checkStatusShow, reviewStatusShow } = activity;
  const smallText = [s.mt(4), s.fSize(12), s.lh(17), s.color(palette.muted)];
  return (
    <Card
      title={phrase`[${activity.activityLabel}]` + (activity.activityTheme ?? '')}
      right={activity.status}
      rightColour={colours[activity.status] ?? palette.accent}
    >
      <View style={s.udr}>
        <Image
          source={{ uri: activity.activityPoster }}
          style={[s.w(82), s.h(110), s.mr(10), s.radiusA(6), s.bgColor(palette.chip)]}
        />
        <View style={s.uf1}>
          <Text style={smallText}>{spanOf(activity.startTime, activity.endTime)}</Text>
          <Text numberOfLines={1} style={smallText}>
            {activity.fullName}
          </Text>
          <View style={[s.udr, s.uWrap]}>
            <Counter name="累计报名" value={activity.applyCount} unit="人" />
            <Counter name="预计销售" value={activity.projectedIncome} unit="万元" />
            <Counter name="意向转化" value={activity.changeCount} unit="人" />
            <Counter name="转化金额" value={activity.changeAmount} unit="万元" />
            <Counter name="销售完成率" value={activity.salePercentageComplete} />
            {[showSalesRebate, checkStatusShow, reviewStatusShow].every(isOne) && (
              <Counter name="预计返利" value={activity.rebate} unit="万元" />
            )}
          </View>
        </View>
      </View>
      <Actions of={actions(changeStatus)} row={activity} />
    </Card>
  );
}
