import type { MakerOrder, MakerOrderLine } from '../../api/records/orders';
import { badgesOf } from '../../components/screen/badges';
import { money } from '../../components/screen/figures';
import { NavigationService } from '../../core/NavigationService';
import { sortByGroup } from '../order/combination';
import type { OrderedGoods } from '../order/GoodsCard';
import { makerLineCounts } from './makerOrderCounts';

const isCombination = ({ productGroupFlag }: MakerOrder) => productGroupFlag === 'Y';

/** The lines of an order. Those of a combination are sorted by group. */
export const makerOrderLines = (order: MakerOrder) => {
  const { items = [] } = order;
  return isCombination(order) ? sortByGroup(items) : items;
};

export const remainingQuantity = ({ qty, cancelQty = 0 }: MakerOrderLine) => qty - cancelQty;

/** The price without the order's terms, if it is another one. */
export const regularPrice = ({ basePrice, billPrice }: MakerOrderLine) =>
  basePrice && Number(basePrice) !== Number(billPrice) ? basePrice : undefined;

/** The detail that each of these types of orders hides, unless the products are a combination. */
const hiddenParts: Record<string, string> = {
  8320: 'freeDelivery',
  8303: 'listPrice',
  8304: 'priceGroup',
  8306: 'priceGroup',
};

function goodsOf(order: MakerOrder, line: MakerOrderLine): OrderedGoods {
  const { orderType, orgId, activityName, discountTypeName } = order;
  const { productId, productLabel, deposit, rebateMoney } = line;
  const isCombined = isCombination(order);
  const shows = (part: string) => isCombined || hiddenParts[orderType] !== part;
  const [exclusive] = badgesOf(productLabel, ['专供']);
  return {
    picture: { productId },
    name: line.productName ?? '',
    badges: [
      Number(line.freeDelivery) === 1 && shows('freeDelivery') && '免运费',
      ...badgesOf(productLabel, ['翎澈']),
      (isCombined || activityName) && exclusive,
    ],
    specs: [line.color, shows('priceGroup') && line.priceGroup],
    notes: [
      (discountTypeName || deposit) && `定金 ¥${money(deposit)}`,
      rebateMoney && `返利金 ¥${rebateMoney}`,
    ],
    price: line.billPrice ?? 0,
    listPrice: shows('listPrice') ? regularPrice(line) : undefined,
    quantity: line.qty,
    counts: makerLineCounts(line, order),
    group: isCombined
      ? { code: line.productGroup, name: line.productGroupRemark, each: line.packageNum }
      : undefined,
    onPress: () => NavigationService.navigate('GoodsDetail', { orgId, productId }),
  };
}

/** The goods of an order, for lists of orders. */
export const orderedGoods = (order: MakerOrder) =>
  makerOrderLines(order).map(line => goodsOf(order, line));
