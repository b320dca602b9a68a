import { MainApiClient as api, ask, raw } from '../../api';
import type { OnlineOrderDetail, OnlineOrderLine } from '../../api/records/onlineOrders';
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
  onlineGoods,
  parcels,
  showDelivery,
  useParams,
  volume,
} from '../../ComponentLibrary';

export interface Params {
  orderCode: string;
  orderStatus: string;
}

interface Order extends OnlineOrderDetail {
  hasInvoices: boolean;
}

async function load(orderCode?: string): Promise<Order> {
  const order = await ask(api.zorq_soDetailnd_GET, { orderCode });
  // If the answer isn't a list, the order has no invoices.
  const invoices = await ask(api.zorq_invoicesnd_GET, { orderCode }, raw);
  return { ...order, hasInvoices: Array.isArray(invoices) && invoices.length > 0 };
}

const goodsOf = (line: OnlineOrderLine): OrderedGoods => {
  const { productInfo } = line;
  return {
    ...onlineGoods(line),
    specs: [productInfo?.brandName, productInfo && volume(productInfo.loadVolume)],
  };
};

/** An end user's order in one of the dealer's online shops. */
export default function OnlineRetailersOrderDetail() {
  const { orderCode = '', orderStatus = '' } = useParams<Params>();
  const actions: Action<Order>[] = [
    {
      label: '查看发票',
      when: ({ hasInvoices }) => hasInvoices,
      run: () => NavigationService.navigate('OnlineRetailersOrderInvoice', { orderCode }),
    },
    { label: '发货进度', main: true, run: () => showDelivery({ orderCode, orderStatus }) },
  ];
  return (
    <DetailScreen title="订单详情" load={() => load(orderCode)} actions={actions}>
      {order => (
        <>
          <Card title="基本信息" right={orderStatus}>
            <Code>{orderCode}</Code>
            <Facts
              rows={[
                ['销售组织：', order.merchantName],
                ['下单人：', order.goodReceiverName],
                ['下单时间：', order.orderCreateTime],
                ['订单来源：', order.sysSource],
              ]}
            />
          </Card>
          <GoodsCard goods={(order.products ?? []).map(goodsOf)} amount={order.totalAmount ?? 0} />
          <Card title="收货信息">
            <Facts
              rows={[
                ['收货地址：', order.goodReceiverAddress],
                ['配送方式：', '快递物流'],
                ['联系人：', joined('-', order.goodReceiverName, order.goodReceiverMobile)],
                ...parcels(order),
                [
                  '送货服务商：',
                  order.serviceCompanyCode,
                  { when: !order.deliveryExpressNbr && order.serviceCompanyCode },
                ],
              ]}
            />
          </Card>
        </>
      )}
    </DetailScreen>
  );
}
