import { View } from 'react-native';
import { MainApiClient as api, ask, options, pages } from '../../api';
import {
  Card,
  choice,
  dateRange,
  Image,
  ListScreen,
  AtomicStyles as s,
  search,
  Text,
  text,
} from '../../components';
import { HostConfig } from '../../core/HostConfig';

interface SharedReturnLine {
  zzprdmodel: string;
  billPrice: string | number;
  erpQty: string | number;
}
interface SharedReturnRow {
  voucher: string;
  statusName: string;
  orgName: string;
  createdDate: string;
  returnWarehouseName: string;
  itemInfoList?: SharedReturnLine[];
}

const organisation = choice('销售组织', 'orgId', () =>
  options(api.order_orderListnd_POST({ type: 1, loginType: 'CS' }), { from: 'fwOrgsGroupMap' }),
);
const status = choice('状态', 'status', () =>
  options(api.unifyWarehouseReturn_getSapOrderStatusnd_GET({ loginType: 'CS' }), { from: '' }),
);
const warehousesLike = (term: string): Promise<string[]> =>
  ask(api.unifyWarehouseReturn_getWarehouseInfoHBySearchStrnd_GET, { term });

const Line = ({ line }: { line: SharedReturnLine }) => (
  <View style={[s.udr, s.uac, s.mt(10)]}>
    <Image
      source={{ uri: HostConfig.splicingImageUrl({ model: line.zzprdmodel }) }}
      style={[s.w(50), s.h(50), s.radiusA(6), s.mr(10), s.bgColor('#F7F8FA')]}
    />
    <View style={s.uf1}>
      <Text style={[s.fSize(14), s.color('#262626')]}>{line.zzprdmodel}</Text>
      <View style={[s.udr, s.ujb, s.mt(6)]}>
        <Text style={[s.fSize(13), s.color('#D9161C')]}>￥{line.billPrice}</Text>
        <Text style={[s.fSize(13), s.color('#86909C')]}>X{line.erpQty}</Text>
      </View>
    </View>
  </View>
);

const ReturnCard = ({ order }: { order: SharedReturnRow }) => (
  <Card title={order.voucher} right={order.statusName}>
    <View style={[s.udr, s.uac, s.ujb]}>
      <Text
        style={[
          s.fSize(11),
          s.color('#00AAA6'),
          s.ba(0.5),
          s.bdColor('#00AAA6'),
          s.radiusA(3),
          s.plr(5),
          s.ptb(1),
        ]}
      >
        {order.orgName}
      </Text>
      <Text style={[s.fSize(12), s.color('#86909C')]}>{order.createdDate}</Text>
    </View>
    <Text style={[s.mt(6), s.fSize(12), s.color('#86909C')]}>{order.returnWarehouseName}</Text>
    {order.itemInfoList?.map((line, index) => (
      <Line key={index} line={line} />
    ))}
  </Card>
);

/** Returns to the shared warehouses; to look at only. */
export default function SharedReturnList() {
  return (
    <ListScreen<SharedReturnRow>
      title="共享退货明细"
      bar={[organisation, status]}
      drawer={[
        organisation,
        status,
        search('统仓仓库', 'returnWarehouse', warehousesLike),
        text('退货单号', 'returnOrderCode'),
        text('产品型号', 'zzprdmodel'),
        dateRange('订单日期', 'startOrderDate', 'endOrderDate'),
      ]}
      load={(terms, pageNo) =>
        pages(api.unifyWarehouseReturn_unifyWarehouseReturnListnd_POST, { ...terms, pageNo })
      }
      row={order => <ReturnCard order={order} />}
      empty="空白页订单"
    />
  );
}
