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
import { today } from '../../components/dayOf';
import { maskedPhone } from '../../core/CommonUtils';
import { dialler } from '../../platform/dialler';
import { needsTerm, type Query, queryFields } from './workOrderQuery';

const colours: Record<string, string> = { 15: '#18D1BC', 16: '#9BB1D2', 1: '#FF7474' };

/** Masks mobile numbers. With a prefix or a blank, it may be another kind of number. */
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

/** The last thirty days, up to today. */
const lastThirtyDays = () => ({
  beginTime: dayjs().subtract(30, 'day').format('YYYY-MM-DD'),
  endTime: today(),
});

/** The service's work orders for customers of online shops. */
export default function OnlineRetailersWorkOrdersResult() {
  const query = useParams<Query>();
  const [period] = useState(lastThirtyDays);
  return (
    <ListScreen<ServiceWorkOrder>
      title="电商工单查询"
      drawer={queryFields.map(([label, key]) => text(label, key, { initial: () => query[key] }))}
      checks={[needsTerm]}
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
            ...period,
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
