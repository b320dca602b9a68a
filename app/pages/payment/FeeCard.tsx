import { View } from 'react-native';
import type { RelatedOrder } from '../../business/order/links';
import { Subtotal } from '../../business/order/Subtotal';
import {
  Card,
  volume as cubic,
  money,
  ProductRow,
  palette,
  relatedOrderPage,
  AtomicStyles as s,
  sum,
  Text,
  Totals,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { FoldedList } from './FoldedList';
import type { Count, FeeLine } from './feeLines';

interface Props {
  lines: FeeLine[];
  /** The numbers of pieces that are shown for each line, with their labels. */
  counts?: (count: Partial<Count>) => [label: string, count: unknown][];
  /** Volume of all lines, in m³. */
  volume?: unknown;
  /** The total fee, and the part of it that was refunded. */
  amount: number;
  refunded?: unknown;
}

/** The fees that a document charges, by product. */
export const FeeCard = ({ lines, counts, volume, amount, refunded }: Props) => (
  <Card title="费用明细">
    {lines.map(({ name, productId, count = {}, serviceFee = 0, ...line }, index) => (
      <ProductRow
        key={index}
        picture={HostConfig.productPicture(productId)}
        name={name}
        badges={[Number(line.freeShipFlag) === 1 && '免运费']}
        specs={[cubic(line.volume)]}
        price={line.price}
        quantity={Number(line.qty) || 0}
        counts={counts?.(count)}
        showsZeros
        notes={[line.reason && `原因：${line.reason}`]}
      >
        <Subtotal fee={serviceFee} />
      </ProductRow>
    ))}
    <View style={[s.mt(4), s.pt(10), s.bt(0.5), s.bdColor(palette.chip)]}>
      <Totals
        quantity={sum(lines, ({ qty }) => qty)}
        volume={volume}
        amount={amount}
        amountName="服务费"
      />
      {!!Number(refunded) && (
        <Text style={[s.utxr, s.fSize(12), s.lh(18), s.color('#B06D1F')]}>
          已退款({money(refunded)})
        </Text>
      )}
    </View>
  </Card>
);

/** Links to the orders whose delivery a document charges. */
export const RelatedOrders = ({ orders }: { orders: RelatedOrder[] }) => (
  <FoldedList items={orders.map(order => ({ text: order.num, target: relatedOrderPage(order) }))} />
);
