import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { pages, terminal } from '../../api';
import type { TrainingOverview, TrainingTask } from '../../api/records/trainings';
import {
  Button,
  Card,
  choose,
  Facts,
  IconSvg,
  Link,
  ListScreen,
  LoadedCard,
  LoadedFigure,
  palette,
  ShownError,
  StoreRing,
  AtomicStyles as s,
  Text,
} from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { session } from '../../core/store';
import { months, thisMonth } from './training/months';

const smallText = [s.fSize(12), s.lh(17), s.color(palette.muted)];
const largeText = [s.fSize(20), s.lh(28), s.fWeight('600'), s.color(palette.ink)];

interface SummaryProps {
  month: string;
  onMonth: (month: string) => void;
}

/** The number of trainings in a month: planned, and already held. */
function Summary({ month, onMonth }: SummaryProps) {
  const { customerName, customerCode } = session().customer ?? {};
  const name = month === thisMonth() ? '本' : dayjs(month).format('MM');

  async function pick() {
    const options = months('MM月');
    const selectedMonth = options.find(({ key }) => key === month);
    const newMonth = await choose(dayjs(month).format('YYYY年MM月'), options, {
      selected: selectedMonth,
    });
    if (newMonth) onMonth(newMonth.key);
  }
  return (
    <LoadedCard<TrainingOverview>
      title={customerName}
      right={
        <Link inline label="培训记录" onPress={() => NavigationService.navigate('TrainRecord')} />
      }
      dependsOn={month}
      reloadOnShow
      load={async () =>
        (await terminal('getTrainOverviewMonth', { loginType: 'CS', month })).returnData ?? {}
      }
      placeholder={{}}
    >
      {({ finishRatio = 0, finishNum = 0, totalField = 0 }) => (
        <>
          <Text style={smallText}>{customerCode}</Text>
          <View style={[s.udr, s.uac, s.ujb]}>
            <StoreRing completion={finishRatio} format={String} colour="#18D1BC" caption="总计" />
            <View>
              <Text style={smallText}>当月上报场次(场)</Text>
              <Text style={largeText}>
                <LoadedFigure>{finishNum}</LoadedFigure>
              </Text>
              <Button onPress={pick} style={[s.minh(40), s.udr, s.uac]}>
                <Text style={smallText}>{name}月任务(场)</Text>
                <IconSvg
                  type="new_iconshaixuanDown"
                  width={12}
                  height={12}
                  newfill={palette.muted}
                />
              </Button>
              <Text style={largeText}>
                <LoadedFigure>{totalField}</LoadedFigure>
              </Text>
            </View>
          </View>
        </>
      )}
    </LoadedCard>
  );
}

function report(month: string, { id: trainingId, title: trainingTitle }: TrainingTask) {
  if (month < thisMonth()) throw new ShownError('该培训任务已过期', 'info');
  if (month > thisMonth()) throw new ShownError('该培训任务未开始', 'info');
  NavigationService.navigate('Newclock', { trainingId, trainingTitle });
}

/** Trainings that the dealer has to hold in a month of this year. */
export default function TrainTask() {
  const [month, setMonth] = useState(thisMonth);
  return (
    <ListScreen<TrainingTask>
      title="培训任务"
      terms={{ months: month }}
      header={<Summary month={month} onMonth={setMonth} />}
      load={({ months: chosenMonth }, pageNo) =>
        pages(
          terminal('getTrainingTaskListV1', {
            loginType: 'CS',
            months: chosenMonth,
            pageNo,
            pageSize: 10,
          }),
          { size: 10 },
        )
      }
      row={task => (
        <Card
          title={task.title}
          right={task.type}
          rightColour={palette.accent}
          onPress={() => report(month, task)}
        >
          <Facts
            small
            rows={[
              ['任务场次：', task.totalField],
              ['上报审核场次：', task.times],
              ['审核有效场次：', task.effTimes],
            ]}
          />
        </Card>
      )}
      reloadOn="focus"
      empty="资金认领"
    />
  );
}
