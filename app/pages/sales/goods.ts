import type { SalesOrder, SalesOrderLine } from '../../api/records/sales';
import {
  badgesOf,
  NavigationService,
  type OrderedGoods,
  sortByGroup,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

type Sale = Pick<
  SalesOrder,
  'discountTypeName' | 'activityName' | 'orgId' | 'supplierCode' | 'salesOrderItem'
>;

const isCombination = ({ discountTypeName }: Sale) => discountTypeName === '组合购';

/** A sale's lines, those of a combination group by group. */
export const saleLines = (order: Sale) =>
  isCombination(order) ? sortByGroup(order.salesOrderItem) : order.salesOrderItem;

type Badges = Parameters<typeof badgesOf>[1];

/** A line of a sale, wherever it is shown; `usual` badges stand on sales without an activity, too. */
export function saleLineGoods(
  line: SalesOrderLine,
  order: Sale,
  usual: Badges = ['免运费', '翎澈'],
): OrderedGoods {
  const { productCode, productLabel } = line;
  const combined = isCombination(order);
  return {
    picture: HostConfig.productPicture(productCode),
    name: line.model,
    badges: badgesOf(productLabel, combined || order.activityName ? [...usual, '专供'] : usual),
    specs: [line.colour],
    volume: line.volume,
    price: line.backnowledgedPrice,
    quantity: line.backnowledgedQty,
    group: combined
      ? { code: line.productGroup, name: line.productGroupRemark, each: line.packageRateNum }
      : undefined,
    onPress: () =>
      NavigationService.navigate('GoodsDetail', {
        orgId: order.orgId ?? '',
        productId: productCode,
        agentKdvCode: order.supplierCode,
      }),
  };
}

/** What has left the warehouse, and what never will. */
export const saleLineCounts = ({
  shippedBqty,
  cancelQty,
}: SalesOrderLine): OrderedGoods['counts'] => [
  ['已出库', shippedBqty],
  ['已取消', cancelQty],
];
