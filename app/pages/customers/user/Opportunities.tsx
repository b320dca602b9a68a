import { MainApiClient as api, ask, pages } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Opportunity } from '../../../api/records/potentialUsers';
import {
  type Action,
  Actions,
  Card,
  Facts,
  ListScreen,
  MainButton,
  NavigationService,
} from '../../../ComponentLibrary';
import { ApplianceRow, notEntered } from '../ApplianceRow';
import { categoryIcon } from '../icon';
import { isSet, opportunityState } from '../opportunity';

const actionsFor = (userId: Id): Action<Opportunity>[] => [
  {
    label: '删除',
    confirm: { content: '确认删除销售机会?', cancel: '我再想想' },
    send: ({ id }) => ask(api.shopPotentialProduct_deletend_POST, { id }),
  },
  {
    label: '编辑',
    run: ({ id }) => NavigationService.navigate('SalesOpportunity', { userId, id }),
  },
  {
    label: '去跟进',
    main: true,
    run: ({ id }) => NavigationService.navigate('FollowDetail', { userId, id }),
  },
];

const OpportunityCard = ({ opportunity }: { opportunity: Opportunity }) => (
  <Card title={opportunity.type} {...opportunityState(opportunity.statusStr)}>
    {opportunity.detailList?.map((line, index) => (
      <ApplianceRow
        key={index}
        name={isSet(opportunity) ? line.spartName : undefined}
        icon={categoryIcon(line.spartName, isSet(line))}
        rows={[
          ['意向产品：', line.product, notEntered],
          ['购买预算：', line.budget, notEntered],
          ['计划购买时间：', line.planBuyTimeStr, notEntered],
        ]}
      />
    ))}
    <Facts
      small
      rows={[
        ['用户地址：', opportunity.addressFull],
        ['创建时间：', opportunity.createdDateStr],
        ['创建人：', opportunity.creator],
      ]}
    />
    <Actions of={actionsFor(opportunity.userId)} row={opportunity} />
  </Card>
);

export const Opportunities = ({ userId }: { userId: Id }) => (
  <ListScreen<Opportunity>
    load={() =>
      pages(api.fast_potential_shopPotentialProduct_pagend_GET, { userId }, { unpaged: true })
    }
    row={opportunity => <OpportunityCard opportunity={{ ...opportunity, userId }} />}
    reloadOn="focus"
    footer={() => (
      <MainButton
        label="新增销售机会"
        onPress={() => NavigationService.navigate('SalesOpportunity', { userId })}
      />
    )}
    empty="暂无数据"
  />
);
