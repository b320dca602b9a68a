import type { AgentOrder, AgentOrderLine } from '../../../api/records/orders';
import {
  badgesOf,
  money,
  NavigationService,
  type OrderedGoods,
  sortByGroup,
} from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';

type Order = Pick<
  AgentOrder,
  | 'discountType'
  | 'discountTypeName'
  | 'activityName'
  | 'orgCode'
  | 'supplierCode'
  | 'purchaseOrderItem'
>;

const isCombination = ({ discountType }: Order) => `${discountType}` === '90605';

/** The lines of an order. Lines of combination orders are sorted by group. */
export const agentOrderLines = (order: Order) => {
  const { purchaseOrderItem: lines = [] } = order;
  return isCombination(order) ? sortByGroup(lines) : lines;
};

/** A line of an order from an agent, as all pages show it. */
export function agentLineGoods(line: AgentOrderLine, order: Order): OrderedGoods {
  const { productCode, productLabel, retainer } = line;
  const isCombined = isCombination(order);
  return {
    picture: HostConfig.productPicture(productCode),
    name: line.model,
    badges: badgesOf(
      productLabel,
      isCombined || order.activityName ? undefined : ['免运费', '翎澈'],
    ),
    specs: [line.colour, line.priceGroup],
    notes: [(order.discountTypeName || retainer) && `定金 ¥${money(retainer)}`],
    volume: line.volume,
    price: line.price,
    quantity: line.orderedQty,
    counts: [
      ['已入库', line.shippedQty],
      ['已发货', line.outQty],
      ['已取消', line.cancelQty],
    ],
    group: isCombined
      ? { code: line.productGroup, name: line.productGroupRemark, each: line.packageRateNum }
      : undefined,
    onPress: () =>
      NavigationService.navigate('GoodsDetail', {
        orgId: order.orgCode ?? '',
        productId: productCode,
        agentKdvCode: order.supplierCode,
      }),
  };
}
