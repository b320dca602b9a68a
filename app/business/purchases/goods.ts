import type { MakerOrder, MakerOrderLine } from '../../api/records/orders';
import { badgesOf } from '../../components/screen/badges';
import { money } from '../../components/screen/figures';
import { NavigationService } from '../../core/NavigationService';
import { sortByGroup } from '../order/combination';
import type { OrderedGoods } from '../order/GoodsCard';
import { makerLineCounts } from './counts';

const isCombination = ({ productGroupFlag }: MakerOrder) => productGroupFlag === 'Y';

/** An order's lines, those of a combination group by group. */
export const makerOrderLines = (order: MakerOrder) => {
  const { items = [] } = order;
  return isCombination(order) ? sortByGroup(items) : items;
};

/** What of a line hasn't been called off. */
export const notCalledOff = ({ qty, cancelQty = 0 }: MakerOrderLine) => qty - cancelQty;

/** What it costs without the order's terms, where that is another price. */
export const formerPrice = ({ basePrice, billPrice }: MakerOrderLine) =>
  basePrice && Number(basePrice) !== Number(billPrice) ? basePrice : undefined;

/** What single products of some types of order don't show. */
const hidden: Record<string, string> = {
  8320: 'freeDelivery',
  8303: 'listPrice',
  8304: 'priceGroup',
  8306: 'priceGroup',
};

function goodsOf(order: MakerOrder, line: MakerOrderLine): OrderedGoods {
  const { orderType, orgId, activityName, discountTypeName } = order;
  const { productId, productLabel, deposit, rebateMoney } = line;
  const combined = isCombination(order);
  const shows = (part: string) => combined || hidden[orderType] !== part;
  const [exclusive] = badgesOf(productLabel, ['专供']);
  return {
    picture: { productId },
    name: line.productName ?? '',
    badges: [
      Number(line.freeDelivery) === 1 && shows('freeDelivery') && '免运费',
      ...badgesOf(productLabel, ['翎澈']),
      (combined || activityName) && exclusive,
    ],
    specs: [line.color, shows('priceGroup') && line.priceGroup],
    notes: [
      (discountTypeName || deposit) && `定金 ¥${money(deposit)}`,
      rebateMoney && `返利金 ¥${rebateMoney}`,
    ],
    price: line.billPrice ?? 0,
    listPrice: shows('listPrice') ? formerPrice(line) : undefined,
    quantity: line.qty,
    counts: makerLineCounts(line, order),
    group: combined
      ? { code: line.productGroup, name: line.productGroupRemark, each: line.packageNum }
      : undefined,
    onPress: () => NavigationService.navigate('GoodsDetail', { orgId, productId }),
  };
}

/** What was ordered, as a list of orders shows it. */
export const orderedGoods = (order: MakerOrder) =>
  makerOrderLines(order).map(line => goodsOf(order, line));
