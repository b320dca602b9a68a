import type { Id } from '../../api/records/common';
import type { SalesOrderDetail, SalesOrderLine } from '../../api/records/sales';
import {
  type Action,
  badgesOf,
  Card,
  Code,
  DetailScreen,
  type DirectDelivery,
  directDeliveryFacts,
  Facts,
  GoodsCard,
  loadMakerOrderDetail,
  money,
  NavigationService,
  type OrderedGoods,
  StepBar,
  sum,
  useParams,
  volume,
  withDirectDelivery,
} from '../../ComponentLibrary';
import { whileBusy } from '../../core/kit/whileBusy';
import { discountOf, makerCoupon, paidAmountOf, redeemedCoupons } from './detail/coupons';
import { loadSale, progressAction } from './detail/loadSale';
import { RedeemedCoupons } from './detail/RedeemedCoupons';
import { saleSteps } from './detail/steps';
import { saleLineCounts, saleLineGoods } from './goods';

interface Order extends SalesOrderDetail {
  /** Only set if the order is delivered to the end user. */
  direct?: DirectDelivery;
}

/** The line's id in delivery fees. */
const feeIdOf = ({ sourceItemId, itemId }: SalesOrderLine) => sourceItemId || itemId;

/** If the goods were bought from the maker for this end user, that purchase has the fee. */
const isCharged = ({ dataSource, feeList }: Order) => dataSource !== 'B2B' && !!feeList?.length;

async function load(id?: Id): Promise<Order> {
  const order = await loadSale('getSalesOrderDetail', id);
  return withDirectDelivery(order, {
    ids: order.salesOrderItem.map(feeIdOf),
    charged: isCharged(order),
  });
}

function goodsOf(line: SalesOrderLine, order: Order): OrderedGoods {
  const { brand, colour, invStatusName, invStatusTypeName, retainer } = line;
  const coupon = makerCoupon(line);
  const paidAmount = paidAmountOf(line);
  return {
    ...saleLineGoods(line, order),
    badges: badgesOf(line.productLabel, ['免运费', '翎澈']),
    specs: [brand, colour, volume(line.volume), invStatusName, invStatusTypeName],
    ...(paidAmount !== undefined && { priceName: '实付', price: paidAmount }),
    amount: paidAmount ?? line.acknowledgedAmount,
    counts: saleLineCounts(line),
    showsZeros: true,
    notes: [
      coupon &&
        `单价￥${money(line.backnowledgedPrice)}  ${coupon.couponTitle}-￥${money(coupon.couponPrice)}`,
      Number(retainer) > 0 && `定金:￥${money(retainer)}`,
    ],
    fee: isCharged(order) ? order.direct?.fee(feeIdOf(line)) : undefined,
    children: <RedeemedCoupons coupons={redeemedCoupons(line)} />,
  };
}

const totalPaid = ({ netAmount, salesOrderItem }: Order) =>
  netAmount ? netAmount - sum(salesOrderItem, discountOf) : undefined;

async function openPurchase(orderCode?: string) {
  const { orderHeader } = await whileBusy(loadMakerOrderDetail({ orderCode }));
  NavigationService.navigate('NewOrderDetail', { id: orderHeader.orderId ?? '' });
}

/** A saved draft: nothing has been sold yet. */
const isDraft = ({ status }: Order) => status === 'draft';

const actions: Action<Order>[] = [
  { ...progressAction, when: order => !isDraft(order) },
  {
    label: '继续编辑',
    main: true,
    when: isDraft,
    // Replaces this page, which wouldn't show the changes.
    run: ({ id }) => NavigationService.replace('RetailordersNew2', { type: 'Retailorders', id }),
  },
];

/** A sale to an end user. */
export default function RetailOrderDetails() {
  const { id } = useParams<'RetailOrderDetails'>();
  return (
    <DetailScreen title="销售订单详情" load={() => load(id)} reloadOn="focus" actions={actions}>
      {order => (
        <>
          <Card>
            <StepBar steps={saleSteps(order)} />
          </Card>
          <Card title="基本信息" right={order.statusName}>
            <Code>{order.documentNum}</Code>
            <Facts
              rows={[
                ['门店', order.storeName],
                ['下单时间', order.documentDate],
                ['订单来源', order.dataSourceValue],
                [
                  'BHO单号',
                  order.BHOnum,
                  { when: order.BHOnum, open: () => openPurchase(order.BHOnum) },
                ],
                ['订单备注', order.message],
              ]}
            />
          </Card>
          <GoodsCard
            goods={order.salesOrderItem.map(line => goodsOf(line, order))}
            amount={totalPaid(order)}
          />
          <Card title="收货信息">
            <Facts
              rows={[
                ['配送方式', order.deliveryModeName],
                ['联系人', order.contact],
                ['联系方式', order.contactInfo],
                ['收货地址', order.address],
                ...(order.direct ? directDeliveryFacts(order.direct) : []),
              ]}
            />
          </Card>
        </>
      )}
    </DetailScreen>
  );
}
