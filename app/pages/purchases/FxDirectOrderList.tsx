import { MainApiClient as api, dict, orderLists, pages } from '../../api';
import type { MakerOrder, MakerOrderLine } from '../../api/records/orders';
import {
  type Action,
  Actions,
  Card,
  choice,
  dateRange,
  erpState,
  GoodsLines,
  joined,
  ListScreen,
  NavigationService,
  type OrderedGoods,
  orderType,
  SmallPrintRow,
  text,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

const statusFilter = choice('订单状态', 'status', {
  UNCHKED: '待发货',
  UNPAYED: '未付款',
  WAITPAYRESULT: '等待支付结果',
  AGENTUNCHKED: '待代理商审核',
  PARTCHECKED: '发货中',
  REJECT: '已驳回',
  CHECKED: '已完成',
  BRANCHCHECK: '待分公司评审',
  HEADCHECK: '待总部评审',
  PLANPRODUCT: '待排产',
  ALREADYPLANPRODUCT: '已排产',
  CANCEL: '已取消',
});
const criteria = [
  choice('物料组', 'matklId', () => orderLists('groups', 2)),
  text('产品型号', 'zzprdmodel'),
  text('订单编号', 'orderCode'),
  dateRange('订单日期', 'beginDate', 'endDate', { presets: true }),
  dateRange('审核日期', 'sapBeginDate', 'sapEndDate'),
  choice('供应商', 'orgId', () => orderLists('organisations', 2)),
  choice('分销商', 'agentId', () => orderLists('agents', 2)),
  choice('配送方式', 'trans', () => dict('deliveryMethods')),
];
/** The back end needs these terms, even if they are empty. */
const emptyTerms = {
  timeFrame: '',
  directBuy: '',
  purchaseTypeId: '',
};

const actions: Action<MakerOrder>[] = [
  {
    label: '再来一单',
    when: ({ orderType: type, orderSource }) =>
      ['8301', '8311'].includes(`${type}`) && ['8401', '8408'].includes(`${orderSource}`),
    run: ({ id }) => NavigationService.navigate('AgainOrder', { id }),
  },
  { label: '查看详情', run: ({ id }) => NavigationService.navigate('OrderDetail', { id }) },
];

/** The pieces of a line by state. Before the order is sent, only the number of unreviewed ones. */
function countsOf(
  line: MakerOrderLine,
  state: string,
): Pick<OrderedGoods, 'counts' | 'showsZeros'> {
  const unreviewed: [string, unknown] = ['未审核', line.noCheckQty];
  if (['待发货', '已驳回'].includes(state)) return { counts: [unreviewed], showsZeros: true };
  if (!['发货中', '已完成'].includes(state)) return {};
  return {
    counts: [
      ['已商收', line.shQty],
      ['已拒收', line.rejectionQty],
      ['发货中', line.outboundQty],
      ['待发货', line.waitSendQty],
      ['已签收', line.signQty],
      ['已取消', line.cancelQty],
      unreviewed,
    ],
  };
}

/** Orders that distributors have placed directly with the maker. */
export default function FxDirectOrderList() {
  return (
    <ListScreen<MakerOrder>
      title="分销直采"
      bar={[orderType, statusFilter, erpState]}
      drawer={criteria}
      sendsEmpty
      load={(terms, pageNo) =>
        pages(api.order_listnd_POST, {
          ...emptyTerms,
          ...terms,
          type: 2,
          pageNo,
          _loading: true,
        })
      }
      row={order => (
        <Card title={order.orderCode} right={order.orderStatus}>
          <SmallPrintRow
            left={joined('  ', order.orgName, order.orderTypeName)}
            right={order.orderDate}
          />
          <SmallPrintRow left={order.fullName} />
          <GoodsLines
            goods={(order.items ?? []).map(line => ({
              picture: HostConfig.storedPicture(line.defaultImg),
              name: line.productName ?? '',
              specs: [line.color],
              price: line.billPrice,
              quantity: line.qty,
              ...countsOf(line, order.orderStatus),
            }))}
          />
          <Actions of={actions} row={order} />
        </Card>
      )}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
