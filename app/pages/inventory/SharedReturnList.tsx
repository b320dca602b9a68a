import { View } from 'react-native';
import { MainApiClient as api, ask, options, pages } from '../../api';
import { orderLists } from '../../api/lookups';
import type { SharedReturn } from '../../api/records/returns';
import {
  Card,
  choice,
  dateRange,
  ListScreen,
  ProductRow,
  palette,
  AtomicStyles as s,
  search,
  Tag,
  Text,
  text,
} from '../../ComponentLibrary';

const organisationFilter = choice('销售组织', 'orgId', () => orderLists('organisations', 1));
const statusFilter = choice('状态', 'status', () =>
  options(api.unifyWarehouseReturn_getSapOrderStatusnd_GET, {}, { from: '' }),
);
const findWarehouses = (term: string): Promise<string[]> =>
  ask(api.unifyWarehouseReturn_getWarehouseInfoHBySearchStrnd_GET, { term });

const ReturnCard = ({ order }: { order: SharedReturn }) => (
  <Card title={order.voucher} right={order.statusName}>
    <View style={[s.udr, s.uac, s.ujb]}>
      <Tag text={order.orgName} />
      <Text style={[s.fSize(12), s.color(palette.muted)]}>{order.createdDate}</Text>
    </View>
    <Text style={[s.mt(6), s.fSize(12), s.color(palette.muted)]}>{order.returnWarehouseName}</Text>
    {order.itemInfoList?.map((line, index) => (
      <ProductRow
        key={index}
        picture={{ model: line.zzprdmodel }}
        name={line.zzprdmodel}
        price={line.billPrice}
        quantity={line.erpQty}
      />
    ))}
  </Card>
);

/** The dealer's returns to the shared warehouses. */
export default function SharedReturnList() {
  return (
    <ListScreen<SharedReturn>
      title="共享退货明细"
      bar={[organisationFilter, statusFilter]}
      drawer={[
        organisationFilter,
        statusFilter,
        search('统仓仓库', 'returnWarehouse', findWarehouses),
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
