import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { MakerReturn } from '../../api/records/returns';
import {
  type Action,
  Actions,
  Card,
  dateRange,
  GoodsLines,
  ListScreen,
  lastMonth,
  NavigationService,
  phrase,
  productPicture,
  SmallPrintRow,
  AtomicStyles as s,
  Tag,
  text,
} from '../../ComponentLibrary';
import { isOnlineReturn } from './isOnlineReturn';

const criteria = [
  text('采购单号', 'orderCode'),
  text('退货单号', 'returnCode'),
  text('产品型号', 'model'),
  dateRange('订单日期', 'createdDate', undefined, { presets: true, initial: lastMonth }),
];

const detailsAction: Action<MakerReturn> = {
  label: '查看详情',
  run: ({ id, source }) => NavigationService.navigate('VelmoraReturnOrderDetail', { id, source }),
};

/** The dealer's returns to the maker. */
export default function VelmoraReturnOrderList() {
  return (
    <ListScreen<MakerReturn>
      title="澜岳退货明细"
      drawer={criteria}
      load={(terms, pageNo) =>
        pages(api.returnOrder_listnd_GET, {
          orderCode: '',
          returnCode: '',
          model: '',
          ...terms,
          pageNo,
          pageSize: 10,
        })
      }
      row={order => (
        <Card title={order.returnCode} right={order.statusName}>
          {isOnlineReturn(order) && (
            <View style={[s.udr, s.uac]}>
              <Tag text={order.source} />
              <View style={s.uf1}>
                <SmallPrintRow right={phrase`原订单号：${order.orderCode}`} />
              </View>
            </View>
          )}
          <SmallPrintRow left={order.orgName} right={order.createdDateStr} />
          <GoodsLines
            goods={(order.returnOrderItemList ?? []).map(line => ({
              picture: productPicture(line.productId),
              name: line.productModel,
              specs: [Number(line.orderQty) > 0 && `订单数量(${line.orderQty})`],
              counts: [['退货数量', line.returnQty]],
              showsZeros: true,
            }))}
          />
          <Actions of={[detailsAction]} row={order} />
        </Card>
      )}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
