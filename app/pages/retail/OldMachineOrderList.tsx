import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { OldMachine } from '../../api/records/oldMachines';
import {
  Actions,
  BottomBar,
  Card,
  choice,
  Facts,
  joined,
  ListScreen,
  NavigationService,
  Pill,
  palette,
  AtomicStyles as s,
  Text,
  text,
} from '../../ComponentLibrary';
import { OldMachineCard } from './oldMachines/OldMachineCard';
import {
  canDispose,
  canHandOver,
  disposeAction,
  oldMachineColour,
  recyclingActions,
  statuses,
  statusQuestions,
  updateStatus,
} from './oldMachines/orders';

const statusFilter = choice('订单状态', 'status', statuses);
const criteria = [
  text('旧机订单号', 'recycleOrder'),
  text('门店编码/名称', 'shopNameOrCode'),
  text('联系人', 'contacts', { placeholder: '请输入联系人姓名' }),
  text('联系方式', 'contactsPhone'),
];

const batchActions = [
  { label: '批量自行处理', to: 'DONE', when: canDispose },
  { label: '批量通知收旧商', to: 'NOTICED', when: canHandOver },
] as const;

const actions = [
  {
    label: '查看详情',
    run: ({ recycleOrder }: OldMachine) =>
      NavigationService.navigate('OldMachineOrdersDetail', { id: recycleOrder }),
  },
  ...recyclingActions,
  disposeAction,
];

const OrderCard = ({ order }: { order: OldMachine }) => (
  <Card
    title={order.custShopInfoName}
    right={order.statusName}
    rightColour={oldMachineColour(order)}
  >
    <View style={[s.udr, s.uac, s.ujb]}>
      <Text numberOfLines={1} style={[s.uf1, s.fSize(12), s.lh(18), s.color(palette.muted)]}>
        旧机单号:{order.recycleOrder}
        {'  '}
        {order.sourceName}
      </Text>
      <Text style={[s.ml(8), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
        {order.createdDate}
      </Text>
    </View>
    <OldMachineCard order={order} />
    <Facts
      small
      rows={[
        ['', joined('-', order.contacts, order.contactsPhone)],
        ['', order.address],
        ['期望上门日期 ', order.expectedDate, { colour: palette.accent }],
      ]}
    />
    <Actions of={actions} row={order} />
  </Card>
);

/** The old machines that customers have traded in, until the stores have disposed of them. */
export default function OldMachineOrderList() {
  const [batch, setBatch] = useState<(typeof batchActions)[number]>();
  return (
    <ListScreen<OldMachine>
      title="旧机订单"
      bar={[statusFilter]}
      drawer={criteria}
      sendsEmpty
      load={(terms, pageNo) =>
        pages(api.fast_oldMachineOrder_oldMachineOrder_pagend_POST, {
          ...terms,
          pageNo,
          pageSize: 10,
        })
      }
      row={order => <OrderCard order={order} />}
      batch={
        batch && {
          when: batch.when,
          actions: [
            { label: '取消', always: true, run: () => setBatch(undefined) },
            {
              label: batch.label,
              emptyMessage: '请选择需要批量处理的订单',
              confirm: { content: statusQuestions[batch.to], cancel: '我再想想' },
              send: async orders => {
                await updateStatus(orders, batch.to);
                setBatch(undefined);
              },
              done: '操作成功',
            },
          ],
        }
      }
      footer={rows =>
        !batch &&
        rows.length > 0 && (
          <BottomBar>
            {batchActions.map(action => (
              <Pill
                key={action.label}
                plain
                label={action.label}
                onPress={() => setBatch(action)}
                style={s.uf1}
              />
            ))}
          </BottomBar>
        )
      }
      reloadOn="focus"
      empty="暂无数据"
    />
  );
}
