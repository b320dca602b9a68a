import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Community, CommunityTask } from '../../api/records/communities';
import {
  Card,
  ChipRow,
  DetailScreen,
  dayOf,
  palette,
  AtomicStyles as s,
  spanOf,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { HouseFacts } from './communities/HouseFacts';
import { ProgressFigure } from './communities/ProgressFigure';
import { progressOf } from './communities/progress';
import { openGuests, openSales, TaskPanel } from './communities/TaskPanel';

const periods = [
  { key: 1, name: '当前' },
  { key: 2, name: '历史' },
];

const actions = [
  { label: '获客详情', run: openGuests },
  { label: '销售详情', run: openSales },
];

/** A residential community, and the progress of its current or past tasks. */
export default function HousingDetail() {
  const { id } = useParams<'HousingDetail'>();
  const [status, setStatus] = useState(1);
  return (
    <DetailScreen<Community & { taskList?: CommunityTask[] }>
      title="小区详情"
      dependsOn={status}
      load={() => ask(api.compassHouse_infond_GET, { id, status })}
    >
      {({ taskList = [], ...house }) => {
        const { guests, sales } = progressOf(house);
        return (
          <>
            <Card title={house.houseName}>
              <HouseFacts house={house as Community} />
            </Card>
            <Card
              title="拓展业务"
              right={
                <ChipRow
                  label="时间"
                  options={periods}
                  chosen={status}
                  onPick={({ key }) => setStatus(key)}
                />
              }
            >
              <View style={[s.udr, { gap: 12 }]}>
                <ProgressFigure of={guests} caption="累计获客(人)" />
                <ProgressFigure of={sales} caption="累计销售(万元)" />
              </View>
              {/* Here the tasks have no ids, and several may have the same name. */}
              {taskList.map((task, index) => (
                <TaskPanel key={index} task={task} actions={actions}>
                  <Text style={[s.mt(2), s.fSize(12), s.color(palette.muted)]}>
                    时间：{spanOf(dayOf(task.beginTime), dayOf(task.endTime))}
                  </Text>
                </TaskPanel>
              ))}
            </Card>
          </>
        );
      }}
    </DetailScreen>
  );
}
