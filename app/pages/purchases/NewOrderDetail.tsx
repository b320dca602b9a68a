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
import { isCombination } from './maker/calledOff';
import { agreedFacts, basics, receiver } from './maker/facts';
import { MakerOrderPage, specsOf } from './maker/MakerOrderPage';
import { notesOf } from './maker/notes';

const series: ['翎澈', '专供'] = ['翎澈', '专供'];

const freeOf = ({ freeDelivery }: MakerOrderLine) => Number(freeDelivery) === 1 && '免运费';

const single = (line: MakerOrderLine, order: MakerOrderDetail): Partial<OrderedGoods> => {
  const { orderTypeCode, activityName } = order.orderHeader;
  const inBatches = ['combined', 'level'].includes(orderTypeCode);
  return {
    badges: [freeOf(line), ...badgesOf(line.productLabel, activityName ? series : ['翎澈'])],
    listPrice: regularPrice(line),
    specs: [...specsOf(line), inBatches && line.batch && `批次${line.batch}`],
    notes: notesOf(line, order.orderHeader),
    action: <CancelLine line={line} order={order} />,
  };
};

const partOfCombination = (line: MakerOrderLine): Partial<OrderedGoods> => ({
  group: { code: line.productGroup, name: line.productGroupRemark, each: line.packageNum },
  badges: [freeOf(line), ...badgesOf(line.productLabel, series)],
  listPrice: regularPrice(line),
  notes: [
    line.priceGroupName,
    `定金 ￥${money(line.depositSum)}`,
    Number(line.actRebateMoney) > 0 && `返利金 ￥${money(line.actRebateMoney)}`,
  ],
});

/** An order from the maker, of any type that has no page of its own. */
export default function NewOrderDetail() {
  return (
    <MakerOrderPage
      directBy={['502004', '502008']}
      reviewed={({ orderHeader }) => orderHeader.orderTypeCode === 'routine'}
      basics={basics}
      line={(line, order) => (isCombination(order) ? partOfCombination(line) : single(line, order))}
      goods={(order, goods) =>
        isCombination(order) ? (
          <CombinationCard order={order} goods={goods} series={series} />
        ) : (
          <GoodsCard goods={goods} series={series} />
        )
      }
      receiver={receiver}
      others={agreedFacts}
    />
  );
}
