import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../../api';
import type { VisitMonth } from '../../../api/records/visits';
import {
  Card,
  FiguresOf,
  Link,
  LoadedFigure,
  palette,
  RetryFigures,
  StoreRing,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import type { Position } from '../../../platform/location';
import type { useUserPosition } from '../usePlace';

export const loadMonth = ({ longitude, latitude }: Position): Promise<VisitMonth> =>
  ask(api.report_getStoreSignByMonthlynd_GET, { longitude, latitude });

const Count = ({ colour, label, count }: { colour?: string; label: string; count: number }) => (
  <View style={[s.udr, s.uac, s.mt(8)]}>
    <View style={[s.w(8), s.h(8), s.mr(6), s.radiusA(2), !!colour && s.bgColor(colour)]} />
    <Text style={[s.fSize(13), s.color(palette.body)]}>
      {label}：
      <Text style={[s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>
        <LoadedFigure>{count}</LoadedFigure>
      </Text>{' '}
      门店
    </Text>
  </View>
);

/** Progress of this month's visits. Which stores count depends on the user's position. */
export function MonthCard({ position, locate }: ReturnType<typeof useUserPosition>) {
  const answer = useAnswer(
    position && JSON.stringify(position),
    async () => position && loadMonth(position),
    {
      reloadOnShow: true,
    },
  );
  const { shouldCheckIn: dueCount = 0, checkIn: visitedCount = 0 } = answer.value ?? {};
  return (
    <FiguresOf answer={{ ...answer, loading: !position || answer.loading }}>
      <Card
        title="本月完成情况"
        right={
          position ? (
            <RetryFigures style={s.mtb(-10)} />
          ) : (
            <Link inline label="重新定位" onPress={locate} />
          )
        }
      >
        <View style={[s.udr, s.uac, s.ujb]}>
          <View>
            <Count colour="#1890FF" label="应打卡" count={dueCount} />
            <Count colour="#18D1BC" label="已打卡" count={visitedCount} />
            <Count label="未打卡" count={dueCount && dueCount - visitedCount} />
          </View>
          <StoreRing
            completion={dueCount && Math.round((10_000 * visitedCount) / dueCount) / 100}
            format={percent => percent.toFixed(1)}
            colour="#18D1BC"
            caption="完成率"
          />
        </View>
      </Card>
    </FiguresOf>
  );
}

/** The user's total number of visits, and of days with visits. */
export function VisitFigures() {
  const answer = useAnswer('counts', () => ask(api.report_getStoreSignDayAndCountnd_GET), {
    reloadOnShow: true,
  });
  const { signDay = 0, signCount = 0 } = answer.value ?? {};
  return (
    <FiguresOf answer={answer}>
      <View style={[s.udr, s.uac, s.minh(36), s.plr(12)]}>
        <Text style={[s.fSize(13), s.color(palette.body)]}>
          累计打卡 <LoadedFigure>{signDay}</LoadedFigure> 天 共{' '}
          <LoadedFigure>{signCount}</LoadedFigure> 次
        </Text>
        <RetryFigures />
      </View>
    </FiguresOf>
  );
}
