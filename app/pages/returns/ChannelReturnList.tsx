import { View } from 'react-native';
import { dms, pages } from '../../api';
import type { ChannelReturn } from '../../api/records/returns';
import {
  type Action,
  Actions,
  Card,
  Facts,
  joined,
  ListScreen,
  NavigationService,
  palette,
  phrase,
  AtomicStyles as s,
  Tag,
  useParams,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';

/** Lists the sales. All other operations that the menu may contain list purchases. */
const salesOperation = 'findReturnOrderLike';

const colours: Record<string, string> = { 未退货: palette.alert, 部分退货: '#3A8EE6' };

const orderPages: Record<string, 'RetailOrderDetails' | 'FxOrderDetails'> = {
  retail: 'RetailOrderDetails',
  normal: 'FxOrderDetails',
};

function ReturnRow({ row, method }: { row: ChannelReturn; method: string }) {
  const isSale = method === salesOperation;
  const { returnNum, returnStatusName = '', returnOrderStatusName } = row;
  const actions: Action<ChannelReturn>[] = [
    {
      label: '查看详情',
      run: ({ id, documentType = '' }) =>
        NavigationService.navigate(
          isSale ? (orderPages[documentType] ?? 'Orderdetails') : 'NewChannelPurchaseDetail',
          { id },
        ),
    },
    {
      label: '退货入库',
      when: ({ canReturnInbound }) => isSale && isOne(canReturnInbound),
      main: true,
      run: obj => NavigationService.navigate('ReturnGoodsSureDL', { obj }),
    },
    {
      label: '退货出库',
      when: ({ canReturnOutbound }) => !isSale && isOne(canReturnOutbound),
      main: true,
      run: obj => NavigationService.navigate('ReturnGoodsSureFX', { obj, type: 'CK' }),
    },
  ];
  return (
    <Card
      title={phrase`${isSale ? '销售单号: ' : '采购单号: '}${row.documentNum}`}
      right={returnStatusName}
      rightColour={colours[returnStatusName] ?? palette.muted}
    >
      <View style={s.udr}>
        <Tag text={row.orgName} />
      </View>
      <Facts
        small
        rows={[
          isSale ? ['客户名称：', row.customerName] : ['供应商：', row.supplierName],
          [
            isSale ? '销售退货单号：' : '采购退货单号： ',
            joined('  ', returnNum, returnOrderStatusName),
            { when: returnNum },
          ],
          ['单据日期：', row.documentDate],
          ['已退数量：', row.totalReturnedQty ?? 0, { half: true }],
          isSale
            ? ['销售数量：', row.totalNum ?? 0, { half: true }]
            : ['采购数量：', row.totalOrderedQty ?? 0, { half: true }],
        ]}
      />
      <Actions of={actions} row={row} />
    </Card>
  );
}

/** Returns between agents and distributors: sales for an agent, purchases for a distributor. */
export default function ChannelReturnList() {
  const { type: method = '' } = useParams<'ChannelReturnList'>();
  const isSale = method === salesOperation;
  return (
    <ListScreen<ChannelReturn>
      title={isSale ? '退货入库' : '渠道退货出库'}
      search={{
        term: 'filterStr',
        placeholder: isSale
          ? '请输入销售单号/退货单号/客户信息'
          : '请输入采购单号/退货单号/供应商信息',
      }}
      load={({ filterStr = '' }, pageNo) =>
        pages<ChannelReturn>(
          dms(
            // The menu may contain other operations. Their answers have the same fields.
            method as typeof salesOperation,
            { _loading: true, filterStr: `${filterStr}`, page: { pageNo, pageSize: 10 } },
            { silent: true },
          ),
        )
      }
      keyOf={({ id, returnId }) => `${id} ${returnId}`}
      row={row => <ReturnRow row={row} method={method} />}
      reloadOn="focus"
      empty="暂无数据"
    />
  );
}
