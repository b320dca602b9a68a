import type { MakerOrderDetail, MakerOrderLine } from '../../api/records/orders';
import {
  badgesOf,
  GoodsCard,
  money,
  type OrderedGoods,
  regularPrice,
} from '../../ComponentLibrary';
import { CancelLine } from './maker/CancelLine';
import { CombinationCard } from './maker/CombinationCard';
import { isCombination } from './maker/cancelCombination';
import { agreedFacts, basicFacts, receiverFacts } from './maker/facts';
import { MakerOrderPage, specsOf } from './maker/MakerOrderPage';
import { notesOf } from './maker/notes';

const series: ['翎澈', '专供'] = ['翎澈', '专供'];

const freeDeliveryBadge = ({ freeDelivery }: MakerOrderLine) =>
  Number(freeDelivery) === 1 && '免运费';

const productDetails = (line: MakerOrderLine, order: MakerOrderDetail): Partial<OrderedGoods> => {
  const { orderTypeCode, activityName } = order.orderHeader;
  const hasBatches = ['combined', 'level'].includes(orderTypeCode);
  return {
    badges: [
      freeDeliveryBadge(line),
      ...badgesOf(line.productLabel, activityName ? series : ['翎澈']),
    ],
    listPrice: regularPrice(line),
    specs: [...specsOf(line), hasBatches && line.batch && `批次${line.batch}`],
    notes: notesOf(line, order.orderHeader),
    action: <CancelLine line={line} order={order} />,
  };
};

const combinationDetails = (line: MakerOrderLine): Partial<OrderedGoods> => ({
  group: { code: line.productGroup, name: line.productGroupRemark, each: line.packageNum },
  badges: [freeDeliveryBadge(line), ...badgesOf(line.productLabel, series)],
  listPrice: regularPrice(line),
  notes: [
    line.priceGroupName,
    `定金 ￥${money(line.depositSum)}`,
    Number(line.actRebateMoney) > 0 && `返利金 ￥${money(line.actRebateMoney)}`,
  ],
});

/** An order from the maker. Orders for building sites and of display samples have other pages. */
export default function NewOrderDetail() {
  return (
    <MakerOrderPage
      directMethods={['502004', '502008']}
      hasReview={({ orderHeader }) => orderHeader.orderTypeCode === 'routine'}
      basicFacts={basicFacts}
      lineDetails={(line, order) =>
        isCombination(order) ? combinationDetails(line) : productDetails(line, order)
      }
      renderGoods={(order, goods) =>
        isCombination(order) ? (
          <CombinationCard order={order} goods={goods} series={series} />
        ) : (
          <GoodsCard goods={goods} series={series} />
        )
      }
      receiverFacts={receiverFacts}
      otherFacts={agreedFacts}
    />
  );
}
