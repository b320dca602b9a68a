import { useState } from 'react';
import { pages, terminal } from '../../api';
import type { ListedStoreActivity } from '../../api/records/storeActivities';
import {
  ListScreen,
  MainButton,
  NavigationService,
  Page,
  Tabs,
  useParams,
} from '../../ComponentLibrary';
import { session } from '../../core/store';
import { StoreActivityCard } from './specialty/StoreActivityCard';

const tabs = {
  term: 'status',
  options: ['进行中', '未开始', '已结束'].map(name => ({ key: name, name })),
};

const filter = (field: string, title: string, value: unknown) => ({
  field,
  title,
  value,
  values: [],
  items: [],
  isShow: true,
  isvalid: true,
  logic: '=',
  type: 'string',
  useFirstParam: false,
});

const loadActivities = (status: unknown, page: number) =>
  pages(
    terminal('getActivitysDataPageNew', {
      export: false,
      maxResults: 50000,
      orderBy: 'id desc',
      page,
      pageSize: '10',
      queryParamList: [
        filter('status', '状态', status),
        filter('account', '当前登录账号', session().account?.account),
      ],
    }),
  );

/** Activities of specialty stores, by status. */
export default function SpecialtyMarketActivity() {
  const { status = '进行中' } = useParams<'SpecialtyMarketActivity'>();
  const [terms, setTerms] = useState<Record<string, unknown>>({ status });
  // An activity that was just saved hasn't started yet.
  const changeStatus = () => setTerms({ status: '未开始' });
  return (
    <Page title="专卖店活动">
      <Tabs of={tabs} value={terms.status} onChange={setTerms} />
      <ListScreen<ListedStoreActivity>
        terms={terms}
        load={({ status }, pageNo) => loadActivities(status, pageNo)}
        row={activity => <StoreActivityCard activity={activity} changeStatus={changeStatus} />}
        reloadOn="focus"
        empty="暂无数据"
      />
      <MainButton
        label="创建活动"
        onPress={() => NavigationService.navigate('AddSpecialtyMarketActivity', { changeStatus })}
      />
    </Page>
  );
}
