import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import { purchaseLists } from '../../api/lookups';
import type { ActivityRecord } from '../../api/records/activities';
import { contentArea, ShopBack, ShopFront } from '../../business/catalogue/ShopFront';
import { ShopTabs } from '../../business/catalogue/ShopTabs';
import {
  choice,
  dateRange,
  ifNotRefused,
  ListScreen,
  MainButton,
  NavigationService,
  ShownError,
  AtomicStyles as s,
  type Terms,
  Text,
  text,
  useParams,
} from '../../ComponentLibrary';
import type { PageOf } from '../../core/frames/usePages';
import { ActivityCard } from './activity/ActivityCard';
import type { Phase } from './activity/ActivityGoods';
import { type Picks, usePicks } from './activity/usePicks';

const phases: { key: Phase; name: string }[] = [
  { key: 2, name: '进行中' },
  { key: 1, name: '即将抢购' },
  { key: 3, name: '已结束' },
];

const supplier = choice('供应商', 'orgId', () => purchaseLists('organisations'));
const group = choice('物料组', 'matkl', () => purchaseLists('groups'));
const days = dateRange('生效日期', 'startDate', 'endDate');
const label = choice('产品类别', 'productLabel', { 15691143849: '翎澈', 14182273113: '专供' });

const load = (terms: Terms, pageNo: number): Promise<PageOf<ActivityRecord>> =>
  pages(
    api.marketActivity_queryListnd_POST,
    {
      startDate: '',
      endDate: '',
      activityName: '',
      matkl: '',
      orgId: '',
      ...terms,
      _loading: true,
      pageNo,
    },
    { total: 'totalRows' },
  );

/** Opens the form that pays several deposits together. Snap-ups must be ordered separately. */
function subscribe({ offers, clear: onOrdered }: Picks) {
  if (!offers.length) throw new ShownError('请选择商品', 'info');
  const snapUps = offers.filter(({ activityType }) => activityType === '抢购');
  if (snapUps.length) {
    const names = snapUps.map(({ activityName }) => activityName).join(',');
    throw new ShownError(`抢购活动“${names}”，不能参与多活动同时下单`);
  }
  NavigationService.navigate('ConfirmSubscription', { goodsList: offers, onOrdered });
}

const Header = () => (
  <View style={[s.udr, s.uac, s.h(44)]}>
    <ShopBack />
    <Text role="heading" style={[s.fSize(18), s.fWeight('600'), s.color('#fff')]}>
      活动专区
    </Text>
  </View>
);

/** The maker's activities: snap-ups, and subscriptions that need a deposit. */
export default function Activity() {
  const { activityName = '' } = useParams<'Activity'>();
  const [phase, setPhase] = useState<Phase>(2);
  const picks = usePicks();

  async function loadWithStatuses(terms: Terms, pageNo: number) {
    const page = await load(terms, pageNo);
    const products = page.list.flatMap(({ productDtoList = [] }) => productDtoList);
    // If the stocks are refused, all products count as available.
    await ifNotRefused(picks.loadStock(products.map(({ id }) => id)));
    return page;
  }
  return (
    <ShopFront
      colours={['#F2545B', '#FF8A5C']}
      header={
        <>
          <Header />
          <ShopTabs tabs={phases} value={phase} onChange={setPhase} />
        </>
      }
    >
      <View style={contentArea}>
        <ListScreen<ActivityRecord>
          // Each tab has its own list, which starts at the top.
          key={phase}
          terms={{ status: phase }}
          bar={[supplier, group]}
          drawer={[
            supplier,
            group,
            text('活动名称', 'activityName', {
              placeholder: '请输入活动名称/活动编码',
              initial: () => activityName,
            }),
            days,
            label,
          ]}
          load={loadWithStatuses}
          onRefresh={picks.clear}
          row={activity => <ActivityCard activity={activity} phase={phase} picks={picks} />}
          empty="活动无数据2"
          footer={() => <MainButton label="组合抢购" onPress={() => subscribe(picks)} />}
        />
      </View>
    </ShopFront>
  );
}
