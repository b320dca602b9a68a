import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { DueStore, StoreVisit } from '../../api/records/visits';
import {
  Actions,
  Button,
  Card,
  ChipRow,
  dateRange,
  KeptTab,
  ListScreen,
  Page,
  palette,
  AtomicStyles as s,
  Text,
} from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { useUserPosition } from './usePlace';
import { loadMonth, MonthCard, VisitFigures } from './visit/MonthCard';
import { VisitSummary } from './visit/VisitSummary';

/** At most 30 days, including the first and the last. */
const period = dateRange('选择时间', 'startTime', 'endTime', {
  initialOnce: true,
  initial: () => ({ start: dayjs().startOf('month'), end: dayjs() }),
  calendar: () => ({
    max: dayjs(),
    refuse: ({ start, end }) => (end.diff(start, 'day') > 29 ? '选择天数不能超过30天' : undefined),
  }),
});

const views = [
  { key: 'visited', name: '已打卡' },
  { key: 'due', name: '未打卡' },
  { key: 'failed', name: '不合格' },
];

const visitStore = (shop: DueStore) => NavigationService.navigate('Newclock', { shop });

const DueCard = ({ shop }: { shop: DueStore }) => (
  <Card title={shop.shopFullName} onTitlePress={() => visitStore(shop)}>
    <Text style={[s.fSize(13), s.lh(18), s.color(palette.muted)]}>{shop.address}</Text>
    <Actions of={[{ label: '巡店', run: visitStore, main: true }]} row={shop} />
  </Card>
);

const details = {
  label: '查看详情',
  run: ({ id }: StoreVisit) => NavigationService.navigate('ClockinDetail', { id }),
};

function VisitCard({ visit }: { visit: StoreVisit }) {
  const { storeCode, storeAddress, storeName, signAddress, signTime } = visit;
  const storeParams = { storeCode, storeAddress, storeName };
  return (
    <Card title={visit.userName} right={visit.invalid === 'T' && '异常签退'}>
      <Button onPress={() => NavigationService.navigate('ClockinDetailInfo', storeParams)}>
        <VisitSummary visit={visit} lines={[storeName, signAddress, signTime]} />
      </Button>
      <Actions of={[details]} row={visit} />
    </Card>
  );
}

/** Stores to be visited this month, and the visits so far. */
export default function Clockin() {
  const user = useUserPosition();
  const [view, setView] = useState('due');
  const [hasFailed, setHasFailed] = useState(false);
  const chosenKeys = [view, hasFailed && 'failed'].filter(key => !!key) as string[];

  function change(key: string) {
    setView(key === 'due' ? 'due' : 'visited');
    if (key !== 'visited') setHasFailed(key === 'failed' && !hasFailed);
  }
  async function loadDueStores() {
    const { noCheckList: list = [] } = user.position ? await loadMonth(user.position) : {};
    return { list, totalPage: 1 };
  }
  return (
    <Page title="巡店打卡记录">
      <MonthCard {...user} />
      <View style={[s.plr(12), s.pt(12)]}>
        <ChipRow
          label="门店"
          options={views}
          chosen={chosenKeys}
          onPick={({ key }) => change(key)}
        />
      </View>
      <VisitFigures />
      <KeptTab shown={view === 'due'}>
        <ListScreen<DueStore>
          terms={{ ...user.position }}
          load={loadDueStores}
          row={shop => <DueCard shop={shop} />}
          keyOf={({ shopId }) => shopId}
          reloadOn="focus"
          empty="暂无数据"
          emptyText={user.position ? undefined : '定位后显示未打卡门店'}
        />
      </KeptTab>
      <KeptTab shown={view !== 'due'}>
        <ListScreen<StoreVisit>
          terms={{ checkStatus: hasFailed ? 'F' : '' }}
          bar={[period]}
          load={(terms, pageNo) =>
            pages(api.report_getStoreSignRecordnd_GET, {
              startTime: '',
              endTime: '',
              checkStatus: '',
              ...terms,
              pageNo,
              pageSize: 10,
            })
          }
          row={visit => <VisitCard visit={visit} />}
          reloadOn="focus"
          empty="暂无数据"
        />
      </KeptTab>
    </Page>
  );
}
