import { MainApiClient as api, dict, pages } from '../../api';
import type { Opportunity } from '../../api/records/potentialUsers';
import {
  Card,
  type Check,
  choice,
  dateRange,
  Facts,
  ListScreen,
  NavigationService,
  palette,
  productCategories,
} from '../../ComponentLibrary';
import { notEntered } from './ApplianceRow';
import { NewUserButton } from './NewUserButton';
import { buyerOf, dueDate, opportunityState } from './opportunity';
import { loadFollowers, loadStoreOptions } from './people';
import { Tags } from './Tags';

const defaultOrder = { key: 'plannedFollowUpTime asc', name: '计划跟进时间' };

const bar = [
  choice('状态', 'status', [
    { key: '3', name: '跟进中' },
    { key: '1', name: '已成交' },
    { key: '2', name: '已流失' },
  ]),
  choice('品类', 'spartId', productCategories),
  choice(
    '排序',
    'orderBy',
    [
      { key: 'planBuyTime asc', name: '(预计)成交时间' },
      { key: 'budgetLower desc', name: '(预计)成交金额' },
      defaultOrder,
      { key: 'modifiedDate desc', name: '更新时间' },
    ],
    { required: true, initial: () => [defaultOrder] },
  ),
];

const drawer = [
  choice('所属门店', 'shopId', () => loadStoreOptions(1), { toggle: true }),
  choice('跟进人', 'followPeopleAccount', loadFollowers, { toggle: true }),
  dateRange('最后跟进时间', 'lastFollowUpTime'),
  dateRange('预计成交时间', 'planBuyTime'),
  choice('预计成交金额', 'budgetLower', () => dict('budgets'), { toggle: true }),
];

/** A period such as "2024-03-01_2024-03-31" needs a start and an end. */
const checks = [
  ['lastFollowUpTime', '最后跟进时间'] as const,
  ['planBuyTime', '预计成交时间'] as const,
].flatMap(([term, name]): Check<Record<string, unknown>>[] => [
  [({ [term]: days }) => /.+_$/.test(`${days ?? ''}`), `请选择${name}结束时间`],
  [({ [term]: days }) => /^_./.test(`${days ?? ''}`), `请选择${name}开始时间`],
]);

const OpportunityCard = ({ opportunity }: { opportunity: Opportunity }) => {
  const { id, userId, type, statusStr, budget } = opportunity;
  const { followPeopleName, product } = opportunity;
  const isWon = statusStr === '已成交';
  return (
    <Card
      title={type}
      {...opportunityState(statusStr)}
      onPress={() =>
        NavigationService.navigate('SalesOpportunityDetail', {
          id,
          userId,
        })
      }
    >
      <Tags tags={product ? product.split('；').map(name => ({ name })) : []} />
      <Facts
        small
        rows={[
          [
            isWon ? '收入：' : '预计收入：',
            budget && `${budget}元`,
            { ...notEntered, colour: palette.waiting },
          ],
          [isWon ? '成交日期：' : '预计成交日期：', dueDate(opportunity), notEntered],
          ['用户：', buyerOf(opportunity)],
          ['跟进人：', followPeopleName],
        ]}
      />
    </Card>
  );
};

export default function SalesOpportunityList() {
  return (
    <ListScreen<Opportunity>
      title="销售机会"
      bar={bar}
      drawer={drawer}
      sendsEmpty
      checks={checks}
      resetsAtOnce
      load={(terms, pageNo) =>
        pages(api.fast_potential_shopPotentialProductList_pagend_GET, {
          userId: '',
          id: '',
          ...terms,
          pageNo,
          pageSize: 10,
        })
      }
      row={opportunity => <OpportunityCard opportunity={opportunity} />}
      reloadOn="focus"
      footer={() => <NewUserButton label="新增销售机会" type="SalesOpportunityList" />}
      empty="暂无数据"
    />
  );
}
