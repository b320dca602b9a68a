import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { FieldsOf } from '../../api/endpoints';
import type { HeldOrder } from '../../api/records/orders';
import { EmptyData } from '../../components/EmptyData';
import { Card } from '../../components/screen/Card';
import { Facts } from '../../components/screen/Facts';
import { money } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { List, type ListRef } from '../../core/frames/List';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';
import { PopupHeader } from '../../core/popups/PopupHeader';

const HeldCard = ({ order }: { order: HeldOrder }) => (
  <Card
    title={order.orderCode}
    right={<Text style={s.color(palette.accent)}>{order.fkStatus}</Text>}
  >
    <Facts
      rows={[
        ['供应商', order.orgName],
        ['物料组', order.matklName],
        ['订单类型', order.orderType],
        ['订单状态', order.status],
        ['要求到货周', order.weekName],
        ['下单日期', order.createdDate],
        ['订单金额', `￥${money(order.orderAmt)}`],
        ['预占用金额', `￥${money(order.waitBalance)}`, { colour: palette.alert }],
        ['商品型号&数量', order.productAndQtys],
      ]}
    />
  </Card>
);

type Account = Omit<
  FieldsOf<typeof api.balance_queryWaitBalanceInfoListnd_GET>,
  'pageNo' | 'pageSize'
>;

interface Props {
  account: Account;
  firstPage: 0 | 1;
}

function HeldOrders({ account, firstPage }: Props) {
  const list = useRef<ListRef<HeldOrder>>(null);
  useEffect(() => void list.current?.reload(), []);
  return (
    <List<HeldOrder>
      ref={list}
      getData={(page, pageSize) =>
        pages(
          api.balance_queryWaitBalanceInfoListnd_GET,
          { ...account, pageNo: page - 1 + firstPage, pageSize },
          { list: 'dataList.list', totalPage: 'dataList.totalPages' },
        )
      }
      renderItem={order => <HeldCard order={order} />}
      emptyData={room => (
        <EmptyData type="空白页订单" style={[s.w_(room.width), s.h_(room.height)]} />
      )}
      contentStyle={s.pb(20)}
    />
  );
}

const title = '预占用明细';

/**
 * Lists the orders that reserve money of an account. The back end counts pages from 1 if the
 * account is given by codes, and from 0 if it is given by ids.
 */
export const showHeldOrders = (account: Account, firstPage: 0 | 1) =>
  open(close => (
    <Mask visible popup maskClosable title={title} onClose={close}>
      <View style={[s.h(520), s.bgColor(palette.page)]}>
        <PopupHeader title={title} onClose={close} />
        <HeldOrders account={account} firstPage={firstPage} />
      </View>
    </Mask>
  ));
