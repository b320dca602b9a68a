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

/** The lines of a sale. Lines of combination orders are sorted by group. */
export const saleLines = (order: Sale) =>
  isCombination(order) ? sortByGroup(order.salesOrderItem) : order.salesOrderItem;

type Badges = Parameters<typeof badgesOf>[1];

/** A line of a sale, as all pages show it. Lines of activities get one more badge. */
export function saleLineGoods(
  line: SalesOrderLine,
  order: Sale,
  defaultBadges: Badges = ['免运费', '翎澈'],
): OrderedGoods {
  const { productCode, productLabel } = line;
  const isCombined = isCombination(order);
  return {
    picture: HostConfig.productPicture(productCode),
    name: line.model,
    badges: badgesOf(
      productLabel,
      isCombined || order.activityName ? [...defaultBadges, '专供'] : defaultBadges,
    ),
    specs: [line.colour],
    volume: line.volume,
    price: line.backnowledgedPrice,
    quantity: line.backnowledgedQty,
    group: isCombined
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

/** The shipped and the cancelled quantity. */
export const saleLineCounts = ({
  shippedBqty,
  cancelQty,
}: SalesOrderLine): OrderedGoods['counts'] => [
  ['已出库', shippedBqty],
  ['已取消', cancelQty],
];
