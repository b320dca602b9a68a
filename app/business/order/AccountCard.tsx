import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import { EmptyData } from '../../components/EmptyData';
import { Card } from '../../components/screen/Card';
import { type Fact, Facts } from '../../components/screen/Facts';
import { money } from '../../components/screen/figures';
import { Price } from '../../components/screen/Price';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { List, type ListRef } from '../../core/frames/List';
import { Mask } from '../../core/popups/Mask';
import { PopupHeader } from '../../core/popups/PopupHeader';
import type { Balance } from './account';
import type { ToMaker } from './maker';
import type { Chosen } from './order';

interface Waiting {
  orgName?: string;
  orderCode: string;
  fkStatus?: string;
  matklName?: string;
  orderType?: string;
  status?: string;
  weekName?: string;
  createdDate?: string;
  orderAmt?: number;
  waitBalance?: number;
  productAndQtys?: string;
}

/** An order whose goods are paid from the dealer's account with one organisation. */
interface Paid extends Pick<ToMaker, 'orgId' | 'matklId'> {
  balance: Balance;
  chosen: Chosen;
  purchaseType?: number;
}

const WaitingCard = ({ order }: { order: Waiting }) => (
  <Card title={order.orderCode} right={<Text style={s.color('#00AAA6')}>{order.fkStatus}</Text>}>
    <Facts
      rows={[
        ['供应商', order.orgName],
        ['物料组', order.matklName],
        ['订单类型', order.orderType],
        ['订单状态', order.status],
        ['要求到货周', order.weekName],
        ['下单日期', order.createdDate],
        ['订单金额', `￥${money(order.orderAmt)}`],
        ['预占用金额', `￥${money(order.waitBalance)}`, { colour: '#D9161C' }],
        ['商品型号&数量', order.productAndQtys],
      ]}
    />
  </Card>
);

const title = '预占用明细';
const size = 10;

/** The orders that hold money. */
function WaitingOrders({ order }: { order: Paid }) {
  const { orgId, matklId, chosen, purchaseType } = order;
  const list = useRef<ListRef<Waiting>>(null);
  useEffect(() => void list.current?.reload(), []);
  return (
    <List<Waiting>
      ref={list}
      getData={page =>
        pages(
          api.balance_queryWaitBalanceInfoListnd_GET,
          {
            ...{ orgIdParam: orgId, matklIdParam: matklId, weekName: chosen.week?.name },
            ...{ purchaseType, pageNo: page - 1, pageSize: size },
          },
          { list: 'dataList.list', totalPage: 'dataList.totalPages' },
        )
      }
      renderItem={order => <WaitingCard order={order} />}
      emptyData={room => (
        <EmptyData type="空白页订单" style={[s.w_(room.width), s.h_(room.height)]} />
      )}
      contentStyle={s.pb(20)}
    />
  );
}

/** The money that an order is paid from, and what other orders hold of it. */
export function AccountCard({ order }: { order: Paid }) {
  const [listed, setListed] = useState(false);
  const close = () => setListed(false);
  const { balanceAccount, waitMoney, canUseMoney, rebate } = order.balance;
  const held = (
    <Button
      accessibilityLabel={title}
      onPress={() => setListed(true)}
      style={[s.uSelfEnd, s.udr, s.uac, s.pl(16), s.ptb(10), s.mtb(-10)]}
    >
      <Text style={[s.fSize(14), s.color('#262626')]}>
        {waitMoney === undefined ? '查看' : `￥${money(waitMoney)}`}
      </Text>
      <IconSvg type="iconjinru1" width={16} height={16} newfill="#A9AEB8" />
    </Button>
  );
  const rows: Fact[] = [
    ['账户余额', `￥${money(balanceAccount)}`, { when: balanceAccount !== undefined }],
    ['预占用金额', held],
    ['可用返利', `￥${money(rebate)}`, { when: rebate }],
  ];
  return (
    <Card title="账户资金" right={<Price value={canUseMoney ?? balanceAccount} size={18} />}>
      <Facts rows={rows} />
      <Mask visible={listed} popup maskClosable title={title} onClose={close}>
        <View style={[s.h(520), s.bgColor('#F5F6F8')]}>
          <PopupHeader title={title} onClose={close} />
          <WaitingOrders order={order} />
        </View>
      </Mask>
    </Card>
  );
}
