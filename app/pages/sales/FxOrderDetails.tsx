import type { SalesOrderDetail } from '../../api/records/sales';
import {
  Card,
  Code,
  DetailScreen,
  dayOf,
  type Fact,
  Facts,
  GoodsCard,
  isDirectDelivery,
  joined,
  NavigationService,
  palette,
  Tag,
  useParams,
  volume,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import type { RouteName } from '../../core/NavigationService';
import { loadSale, progressAction } from './detail/loadSale';
import { saleLineCounts, saleLineGoods, saleLines } from './goods';

const returnFacts = (
  label: string,
  route: RouteName,
  list: SalesOrderDetail['returnOrderList'] = [],
): Fact[] =>
  list.map(({ orderId, documentNum }, index) => [
    index ? '' : label,
    documentNum,
    { open: () => NavigationService.navigate(route, { id: orderId }) },
  ]);

const allReturnFacts = (order: SalesOrderDetail) => [
  ...returnFacts('关联退货单号：', 'ReturnDetailsXS', order.returnOrderList),
  ...returnFacts('关联退残单号：', 'DefectReturnDetail', order.imperfectReturnOrderList),
];

const goodsOf = (line: SalesOrderDetail['salesOrderItem'][0], order: SalesOrderDetail) => ({
  ...saleLineGoods(line, order),
  specs: [line.brand, line.colour, volume(line.volume)],
  counts: saleLineCounts(line),
  showsZeros: true,
});

/** A sale to a distributor. */
export default function FxOrderDetails() {
  const { id } = useParams<'FxOrderDetails'>();
  return (
    <DetailScreen
      title="销售订单详情"
      load={() => loadSale('getSalesOrderDetail', id)}
      reloadOn="focus"
      actions={[progressAction]}
    >
      {order => (
        <>
          <Card title="基本信息" right={order.statusName}>
            <Code>{order.documentNum}</Code>
            <Facts
              rows={[
                [
                  '工程项目：',
                  joined('-', order.engineeringCode, order.engineeringUnit),
                  { when: order.engineeringCode },
                ],
                ['供应商：', joined('-', order.supplierName, order.orgName)],
                [
                  '活动名称：',
                  joined('-', order.activityNum, order.activityName),
                  { when: order.activityName },
                ],
                ['订单备注：', order.message],
              ]}
            />
          </Card>
          <GoodsCard
            right={<Tag text={order.discountTypeName} colour={palette.alert} />}
            goods={saleLines(order).map(line => goodsOf(line, order))}
            series={order.activityName ? ['翎澈', '专供'] : []}
          />
          {!isDirectDelivery(order) && (
            <Card title="收货信息">
              <Facts
                rows={[
                  ['配送方式：', order.deliveryModeName],
                  [
                    '是否国补订单：',
                    isOne(order.isCountrySubsidy) ? '是' : '否',
                    { when: ['0', '1'].includes(`${order.isCountrySubsidy}`) },
                  ],
                  ['收货地址：', order.address],
                  ['联系人：', joined('-', order.contact, order.contactInfo)],
                ]}
              />
            </Card>
          )}
          <Card title="其他信息">
            <Facts
              rows={[
                ['下单人：', order.customizedCreator],
                [
                  '审核人：',
                  joined('-', order.acknowledgmentUser, order.acknowledgmentAccount),
                  { when: order.acknowledgmentUser || order.acknowledgmentAccount },
                ],
                ['下单时间：', dayOf(order.documentDate)],
                ['订单来源：', order.dataSourceValue],
                ['结算单位：', order.billToName],
              ]}
            />
          </Card>
          {allReturnFacts(order).length > 0 && (
            <Card title="退货信息">
              <Facts rows={allReturnFacts(order)} />
            </Card>
          )}
        </>
      )}
    </DetailScreen>
  );
}
