import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { CommunityTask, CommunityTasks } from '../../api/records/communities';
import {
  type Action,
  Card,
  DetailScreen,
  EmptyData,
  Link,
  LoadedCard,
  SectionTitle,
  StoreRing,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { ProgressFigure } from './communities/ProgressFigure';
import { progressOf } from './communities/progress';
import { TaskPanel } from './communities/TaskPanel';

const load = async (): Promise<CommunityTasks[]> =>
  (await ask(api.compassHouseTask_findTaskListnd_GET)) ?? [];

const loadProgress = async () => progressOf(await ask(api.compassHouseTask_showProgressnd_GET));

/** Params with which new customers and sales count for the task. */
const taskParams = ({ taskId, shopName, activityId }: CommunityTask, id: Id) => ({
  sourceName: '小区拓展',
  id,
  taskId,
  shopName,
  activityId,
});

const actionsFor = (id: Id): Action<CommunityTask>[] => [
  {
    label: '打卡',
    run: ({ taskId }) => NavigationService.navigate('HousingClock', { id, taskId }),
  },
  {
    label: '获客',
    run: task =>
      NavigationService.navigate('UserEntry', { ...taskParams(task, id), shopCode: task.shopId }),
  },
  {
    label: '零售录入',
    run: task =>
      NavigationService.navigate('RetailordersNew2', {
        ...taskParams(task, id),
        isCommunity: true,
        taskName: task.taskName,
        shopCode: task.shopCode,
      }),
  },
];

/** The tasks of a dealer's stores in residential communities, with their progress. */
export default function HousingTaskList() {
  return (
    <DetailScreen title="小区任务列表" load={load} reloadOn="focus">
      {groups => (
        <>
          <LoadedCard
            title="当前整体任务"
            dependsOn="progress"
            load={loadProgress}
            reloadOnShow
            expectedHeight={170}
          >
            {({ guests, sales }) => (
              <View style={[s.udr, s.uja]}>
                {[
                  { ring: '获客(人)', colour: '#18D1BC', reached: guests },
                  { ring: '销售(万元)', colour: '#1890FF', reached: sales },
                ].map(({ ring, colour, reached }) => (
                  <View key={ring} style={s.uac}>
                    <StoreRing
                      completion={Number(reached.percent) || 0}
                      format={String}
                      colour={colour}
                      caption={ring}
                    />
                    <ProgressFigure centred of={reached} suffix={` / ${reached.target ?? 0}`} />
                  </View>
                ))}
              </View>
            )}
          </LoadedCard>
          <SectionTitle
            right={
              <Link
                inline
                label="小区列表"
                onPress={() => NavigationService.navigate('HousingList')}
              />
            }
          >
            拓展业务
          </SectionTitle>
          {groups.map(({ houseId, houseName, taskList = [] }) => (
            <Card
              key={houseId}
              title={houseName}
              right={
                <Link
                  inline
                  label="小区详情"
                  onPress={() => NavigationService.navigate('HousingDetail', { id: houseId })}
                />
              }
            >
              {taskList.map(task => (
                <TaskPanel key={task.taskId} task={task} opensLists actions={actionsFor(houseId)} />
              ))}
            </Card>
          ))}
          {!groups.length && (
            <Card>
              <EmptyData type="暂无数据" style={[s.upr, s.h(200), s.pb(0)]} />
            </Card>
          )}
        </>
      )}
    </DetailScreen>
  );
}
