import { useReducer } from 'react';
import { MainApiClient as api, dict, options, pages } from '../../api';
import type { PotentialUser } from '../../api/records/potentialUsers';
import {
  type Action,
  Actions,
  Card,
  choice,
  Gate,
  joined,
  ListScreen,
  NavigationService,
  openServiceReport,
  palette,
  productCategories,
  Tag,
  text,
  useParams,
} from '../../ComponentLibrary';
import { session } from '../../core/store';
import { NewUserButton } from './NewUserButton';
import { Leads, NewCustomerCounts, useUnreadLeads } from './overview';
import { loadStoreOptions } from './people';
import { entryPeriod } from './period';
import { serviceParams } from './serviceParams';
import { UserSummary } from './UserSummary';

export interface Params {
  specialActivityName?: string;
  taskName?: string;
}

const order = choice(
  '排序',
  'orderBy',
  [
    { key: 't.sort', name: '跟踪优先级' },
    { key: 't.id desc', name: '录入时间倒序' },
  ],
  { required: true },
);
const type = choice('用户类型', 'userTypeId', () => dict('potentialUserTypes'));

/** The list is filtered by the names of labels, not by their ids. */
const loadLabels = () =>
  options(
    api.shopPotentialLabel_findListnd_POST,
    { custInfoId: session().customer?.id ?? '' },
    { key: 'label', name: 'label' },
  );

const drawerFor = ({ specialActivityName = '', taskName = '' }: Partial<Params>) => [
  text('用户姓名', 'userName', { placeholder: '请输入姓名或姓氏' }),
  text('用户手机号', 'phone', { placeholder: '请输入用户手机号' }),
  text('所在小区', 'community', { placeholder: '请输入所在小区' }),
  text('所属活动', 'specialActivityName', {
    placeholder: '请输入活动名称',
    initial: () => specialActivityName,
  }),
  text('所属任务', 'taskName', { placeholder: '请输入所属任务', initial: () => taskName }),
  choice('用户标签', 'label', loadLabels),
  choice('所属门店', 'shopInfoId', () => loadStoreOptions()),
  text('跟进人', 'followPeople', { placeholder: '请输入跟进人姓名' }),
  choice('购买/意向品类', 'spartId', productCategories),
  choice('购买力区间', 'buyPowerId', () => dict('budgets')),
  type,
  entryPeriod,
];

const actions: Action<PotentialUser>[] = [
  {
    label: '报装报修',
    run: user =>
      openServiceReport({
        type: '1',
        userId: user.userId,
        ...serviceParams(user),
        productArr: [{ installRepairType: 1, num: 1 }],
      }),
  },
  {
    label: '查看详情',
    main: true,
    run: ({ id }) => NavigationService.navigate('UserDetail', { id }),
  },
];

const UserCard = ({ user }: { user: PotentialUser }) => {
  const { followPeople, followPeopleAccount, intentionProductNum } = user;
  return (
    <Card>
      <UserSummary
        user={user}
        follower={joined('-', followPeople, followPeopleAccount)}
        badge={
          Number(intentionProductNum) > 0 && (
            <Tag text={`销售机会 ${intentionProductNum}`} colour={palette.waiting} />
          )
        }
      />
      <Actions of={actions} row={user} />
    </Card>
  );
};

/** The dealer's customers and potential customers. */
export default function UserList() {
  const title = '用户运营';
  const params = useParams<Params>();
  const leads = useUnreadLeads();
  const [refreshCount, refresh] = useReducer((times: number) => times + 1, 0);
  return (
    <Gate title={title} roleOnly>
      <ListScreen<PotentialUser>
        title={title}
        bar={[{ ...entryPeriod, label: '全部日期' }, order, type]}
        drawer={drawerFor(params)}
        header={(_, __, { inCreatedDate }) => (
          <>
            <Leads unread={leads.value} />
            <NewCustomerCounts key={refreshCount} period={`${inCreatedDate ?? ''}`} />
          </>
        )}
        onRefresh={() => {
          refresh();
          void leads.reload();
        }}
        load={(terms, pageNo) =>
          pages(api.fast_potential_shopPotentialUser_pagend_GET, { ...terms, pageNo, pageSize: 10 })
        }
        row={user => <UserCard user={user} />}
        reloadOn="focus"
        footer={() => <NewUserButton label="新增意向用户" />}
        empty="暂无数据"
      />
    </Gate>
  );
}
