import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { ServiceWorkOrder } from '../../api/records/onlineOrders';
import {
  Button,
  Card,
  Facts,
  IconSvg,
  joined,
  ListScreen,
  palette,
  AtomicStyles as s,
  Tag,
  Text,
  text,
  useParams,
} from '../../ComponentLibrary';
import { maskedPhone } from '../../core/CommonUtils';
import { dialler } from '../../platform/dialler';
import { needsOne, type Query, workOrderQuestions } from './workOrders';

const colours: Record<string, string> = { 15: '#18D1BC', 16: '#9BB1D2', 1: '#FF7474' };

/** Whole numbers only: what has a prefix or a blank may be no mobile phone. */
const shownPhone = (mobile = '') => (/^\d{11}$/.test(mobile) ? maskedPhone(mobile) : mobile);

function WorkOrderCard({ order }: { order: ServiceWorkOrder }) {
  const { mobile = '', dealStatusCode, crmOrderNo } = order;
  return (
    <Card>
      <View style={[s.udr, s.uac]}>
        <Text
          numberOfLines={1}
          style={[{ flexShrink: 1 }, s.fSize(16), s.fWeight('600'), s.color(palette.ink)]}
        >
          {order.Customer_Name}
        </Text>
        <Button
          accessibilityLabel={`拨打${order.Customer_Name ?? ''}的电话`}
          onPress={() => dialler.call(mobile)}
          style={[s.w(40), s.h(40), s.uac, s.ujc]}
        >
          <IconSvg
            type="iconmendianliebiao_dianhua"
            width={18}
            height={18}
            newfill={palette.accent}
          />
        </Button>
        <View style={s.uf1} />
        <Tag filled text={order.dealStatus} colour={colours[`${dealStatusCode}`] ?? '#FF9F59'} />
      </View>
      <Text style={[s.fSize(14), s.color(palette.body)]}>{shownPhone(mobile)}</Text>
      <Text numberOfLines={2} style={[s.mt(4), s.fSize(13), s.lh(18), s.color(palette.muted)]}>
        {order.address}
      </Text>
      <Text style={[s.mt(4), s.fSize(13), s.color(palette.ink)]}>
        {crmOrderNo ? `服务工单号 ${crmOrderNo}` : '工单正在生成，请耐心等待...'}
      </Text>
      <View style={[s.mt(8), s.plr(10), s.pb(8), s.radiusA(8), s.bgColor(palette.panel)]}>
        <Facts
          small
          rows={[
            ['产品型号：', joined('  ', order.product_name, order.brand)],
            ['服务时间：', order.appointmenttime],
            ['所属门店：', order.purchaseMarket],
            ['服务商：', order.Station_name, { fallback: '待派' }],
          ]}
        />
      </View>
    </Card>
  );
}

/** The thirty days until the page was opened. */
const lately = () => ({
  beginTime: dayjs().subtract(30, 'day').format('YYYY-MM-DD'),
  endTime: dayjs().format('YYYY-MM-DD'),
});

/** What the service does for end users who ordered at an online shop. */
export default function OnlineRetailersWorkOrdersResult() {
  const asked = useParams<Query>();
  const [days] = useState(lately);
  return (
    <ListScreen<ServiceWorkOrder>
      title="电商工单查询"
      drawer={workOrderQuestions.map(([label, key]) =>
        text(label, key, { initial: () => asked[key] }),
      )}
      checks={[needsOne]}
      load={({ userName = '', userPhone = '', orderNumber = '' }, PageIndex) =>
        pages(
          api.zorq_afterSalesnd_POST,
          {
            serviceCode: 'GetSrvWorkorderList',
            PageSize: 10,
            PageIndex,
            Customer_Name: userName,
            mobile: userPhone,
            externalorderno: orderNumber,
            ...days,
          },
          { list: 'Data.OrderList', total: 'Data.OrderNum' },
        )
      }
      keyOf={({ crmOrderNo, ...order }) => crmOrderNo ?? JSON.stringify(order)}
      row={order => <WorkOrderCard order={order} />}
      empty="暂无数据"
      emptyText="暂无内容哦~"
    />
  );
}
