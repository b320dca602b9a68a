import { MainApiClient as api, ask } from '../../api';
import type { OldMachine } from '../../api/records/oldMachines';
import {
  Card,
  DetailScreen,
  Facts,
  joined,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { dialler } from '../../platform/dialler';
import { OldMachineCard } from './oldMachines/OldMachineCard';
import { oldMachineColour, recyclingActions } from './oldMachines/orders';

/** One old machine: its condition, its owner, and how it is disposed of. */
export default function OldMachineOrdersDetail() {
  const { id: recycleOrder = '' } = useParams<'OldMachineOrdersDetail'>();
  return (
    <DetailScreen<OldMachine>
      title="旧机订单详情"
      load={() => ask(api.tamselCoupon_queryDetailnd_GET, { recycleOrder })}
      actions={recyclingActions.map(action => ({ ...action, done: undefined }))}
    >
      {order => {
        const { status, contactsPhone, dealMethodName } = order;
        const isCollectorNotified = status === 'NOTICED';
        const grades = [order.modelUnit, order.year, order.appearance, order.functional];
        return (
          <>
            <Card title="基本信息" right={order.statusName} rightColour={oldMachineColour(order)}>
              <Facts
                rows={[
                  ['门店：', order.custShopInfoName],
                  ['旧机单号：', order.recycleOrder, { copy: true }],
                  ['机器类别：', order.machineCategory],
                ]}
              />
            </Card>
            <Card title="商品信息" right="x1" rightColour={palette.body}>
              <OldMachineCard order={order} />
              {grades.some(Boolean) && (
                <Text style={[s.mt(8), s.fSize(13), s.lh(19), s.color(palette.body)]}>
                  {joined('  ', ...grades)}
                </Text>
              )}
            </Card>
            <Card title="收货信息">
              <Facts
                rows={[
                  ['联系人：', order.contacts, { fallback: '-' }],
                  [
                    '联系方式：',
                    contactsPhone,
                    { fallback: '-', open: () => dialler.call(contactsPhone ?? '') },
                  ],
                  ['收货地址：', order.address, { fallback: '-' }],
                  ['期待上门日期：', order.expectedDate, { fallback: '-' }],
                ]}
              />
            </Card>
            {status !== 'TODO' && (
              <Card title="收旧信息">
                <Facts
                  rows={[
                    ['商家处理时间：', order.custDealDate, { when: order.custDealDate }],
                    [
                      '旧机处理方式：',
                      dealMethodName,
                      { when: isCollectorNotified || status === 'DONE', fallback: '-' },
                    ],
                    ['收旧商：', order.oldCust, { when: isCollectorNotified && order.oldCust }],
                    [
                      '联系方式：',
                      order.oldCustPhone,
                      { when: isCollectorNotified && order.oldCustPhone },
                    ],
                    [
                      '收旧商处理时间：',
                      order.oldCustDealDate,
                      { when: dealMethodName === '收旧商回收' && order.oldCustDealDate },
                    ],
                  ]}
                />
              </Card>
            )}
          </>
        );
      }}
    </DetailScreen>
  );
}
