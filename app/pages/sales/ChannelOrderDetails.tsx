import type { SalesOrderDetail, SalesOrderLine } from '../../api/records/sales';
import {
  type Action,
  Card,
  Code,
  DetailScreen,
  Facts,
  GoodsCard,
  joined,
  NavigationService,
  type OrderedGoods,
  useParams,
  volume,
} from '../../ComponentLibrary';
import { loadSale } from './detail/loadSale';
import { saleLineGoods } from './goods';
import { rejectOrder } from './review/reject';

const goodsOf = (line: SalesOrderLine, order: SalesOrderDetail): OrderedGoods => {
  const { borderedQty = 0, backnowledgedQty = 0, brand, colour } = line;
  return {
    ...saleLineGoods(line, order, ['翎澈']),
    specs: [brand, colour, '专卖店样机', line.volume && volume(line.volume)],
    quantity: borderedQty,
    counts: [
      ['已取消', borderedQty - backnowledgedQty],
      ['已审核', backnowledgedQty],
    ],
    showsZeros: true,
  };
};

/** Agents have no samples in stock. They buy them from the maker for the distributor's store. */
function openPurchase(order: SalesOrderDetail) {
  const { customerCode, purchaseNum, orgId, orgName, supplierName } = order;
  NavigationService.navigate('ConfirmOrder', {
    orderCode: `${customerCode}_${purchaseNum}`,
    shopKdvCode: order.yjStoreCode ?? '',
    mdmCode: order.dealerCode,
    remark: order.message,
    currentGoods: order.salesOrderItem.map(line => ({
      ...line,
      operateFlag: '1',
      productInfoId: line.productCode,
      orgId,
      agentAndSupplier: joined('-', orgName, supplierName),
    })),
  });
}

const needsReview = ({ statusName }: SalesOrderDetail) => statusName === '待代理商审核';

const actions: Action<SalesOrderDetail>[] = [
  {
    label: '驳回',
    when: needsReview,
    confirm: '确认是否驳回?',
    send: rejectOrder,
    done: '审核驳回成功',
  },
  { label: '去采购', main: true, when: needsReview, run: openPurchase },
];

/** Reviews a distributor's order for display samples. */
export default function ChannelOrderDetails() {
  const { id } = useParams<'ChannelOrderDetails'>();
  return (
    <DetailScreen
      title="样机订单审核"
      load={() => loadSale('findSalesOrderDetail', id, 'dealer')}
      reloadOn="focus"
      actions={actions}
    >
      {order => (
        <>
          <Card title="基本信息" right={order.statusName}>
            <Code>{order.documentNum}</Code>
            <Facts
              rows={[
                ['订单类型：', '样机订单'],
                ['订单来源：', order.dataSourceValue],
                ['出样门店：', order.yjStoreName],
                ['供应商：', joined('-', order.orgName, order.supplierName)],
                ['订单备注：', order.message],
              ]}
            />
          </Card>
          <GoodsCard goods={order.salesOrderItem.map(line => goodsOf(line, order))} />
          <Card title="收货信息">
            <Facts
              rows={[
                ['收货地址：', order.address],
                ['联系人：', joined('-', order.contact, order.contactInfo)],
                ['配送方式：', order.deliveryTypeTitleValue],
                ['退货状态：', '--'],
              ]}
            />
          </Card>
        </>
      )}
    </DetailScreen>
  );
}
