import { MainApiClient as api, ask, pages } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Appliance, CustomerHome, PotentialUser } from '../../../api/records/potentialUsers';
import {
  type Action,
  Actions,
  Card,
  Facts,
  joined,
  ListScreen,
  MainButton,
  NavigationService,
} from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { ApplianceRow, notEntered } from '../ApplianceRow';
import { categoryIcon } from '../icon';

const nameOf = ({ community, address }: CustomerHome) => community || address || '';

const actionsFor = (userId: Id): Action<CustomerHome>[] => [
  {
    label: '删除',
    confirm: home => ({ content: `确认删除 ${nameOf(home)} 全屋家店信息?`, cancel: '我再想想' }),
    send: ({ id }) => ask(api.shopPotentialUserDetail_deletend_POST, { id }),
  },
  { label: '编辑', run: ({ id }) => NavigationService.navigate('EditHouseInfo', { userId, id }) },
];

/** "冰箱(澜岳-BCD-500)" */
export function machineName({ spartName = '', brand, product }: Appliance) {
  const details = joined('-', brand, product);
  return details ? `${spartName}(${details})` : spartName;
}

const HomeCard = ({ home, userId }: { home: CustomerHome; userId: Id }) => (
  <Card title={nameOf(home)}>
    <Facts
      small
      rows={[
        ['户型：', home.hourseTypeName, notEntered],
        ['地址：', home.addressFull],
      ]}
    />
    {home.hourseProductDtoList?.map((machine, index) => (
      <ApplianceRow
        key={index}
        name={machineName(machine)}
        icon={categoryIcon(machine.spartName, machine.statusStr === '已成交')}
        rows={[
          ['年限：', machine.productAge && `${machine.productAge}年`, notEntered],
          ['备注：', machine.remark, notEntered],
          ['创建人：', machine.creator],
          ['创建时间：', machine.createdDateStr],
        ]}
      />
    ))}
    <Actions of={actionsFor(userId)} row={home} />
  </Card>
);

const edit = ({ id, specialActivityName, sourceName }: PotentialUser) =>
  NavigationService.navigate('BaseInfo', {
    userId: id,
    specialActivityName,
    sourceName,
  });

const Basics = ({ user }: { user: PotentialUser }) => (
  <Card title="基本信息">
    <Facts
      small
      rows={[
        ['微信：', isOne(user.wechat) ? '已加' : '未加'],
        ['用户来源：', user.sourceName, notEntered],
        ['所属活动：', user.specialActivityName, { when: user.specialActivityName }],
        ['备注：', user.remark, notEntered],
        ['录入人：', user.creator],
        ['录入时间：', user.createDateStr],
        ['更新时间：', user.modifyDateStr],
      ]}
    />
    <Actions of={[{ label: '编辑', run: edit }]} row={user} />
  </Card>
);

/** The customer's basic data, and below it their homes with appliances. */
export const Homes = ({ user }: { user: PotentialUser }) => (
  <ListScreen<CustomerHome | undefined>
    load={async () => {
      const page = await pages(
        api.fast_potential_shopPotentialHourse_pagend_GET,
        { userId: user.id },
        { unpaged: true },
      );
      return { ...page, list: [undefined, ...page.list] };
    }}
    row={home => (home ? <HomeCard home={home} userId={user.id} /> : <Basics user={user} />)}
    keyOf={home => home?.id ?? 'basics'}
    reloadOn="focus"
    footer={() => (
      <MainButton
        label="新增房屋及家电"
        onPress={() => NavigationService.navigate('AddHouseInfo', { userId: user.id })}
      />
    )}
    empty="暂无数据"
  />
);
