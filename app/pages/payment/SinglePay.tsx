import type { SingleFeePayment } from '../../api/records/fees';
import {
  Button,
  Card,
  Facts,
  momentOf,
  NavigationService,
  palette,
  AtomicStyles as s,
  sum,
  Text,
  TimeLeft,
  useParams,
} from '../../ComponentLibrary';
import { settings } from '../../core/settings';
import { dialler } from '../../platform/dialler';
import { FeeCard, RelatedOrders } from './FeeCard';
import { areMakerOrders, type FeeLine, loadCounts, ordersIn } from './feeLines';
import { PayAtOnce } from './PayAtOnce';
import { PaymentForm } from './PaymentForm';
import { loadPayment } from './payment';

export interface Params {
  feeCode: string;
  /** True if the page was opened from the list of fee documents. */
  flag?: unknown;
  /** Reloads the page that opened this one. */
  callback?: () => void;
}

const isAfterDelivery = ({ other }: Pick<SingleFeePayment, 'other'>) =>
  Number(other.afterPay) === 1;

/** The delivered quantities are only needed for fees that are charged after the delivery. */
async function loadDocument(feeCode: string) {
  const payment = await loadPayment<SingleFeePayment>([feeCode]);
  const { orderCodeList, orderId, amountDetails = [] } = payment;
  const afterDelivery = isAfterDelivery(payment);
  const isMakerOrder = areMakerOrders(orderCodeList);
  const chargedLines = amountDetails.map(
    ({
      productName: name,
      productPrice: price,
      orderItemId: makerId,
      dmsId: gatewayId,
      ...line
    }) => ({
      ...line,
      name,
      price,
      makerId,
      gatewayId,
    }),
  );
  const withCounts =
    !isMakerOrder || (afterDelivery && chargedLines.every(({ makerId }) => makerId))
      ? await loadCounts(chargedLines, isMakerOrder ? 'maker' : 'gateway')
      : { lines: chargedLines as FeeLine[], orders: [] };
  return {
    ...payment,
    orders: isMakerOrder ? ordersIn(orderCodeList, orderId) : withCounts.orders,
    lines: withCounts.lines.map(({ count, ...line }) => ({
      ...line,
      count,
      price: count?.price ?? line.price ?? 0,
      qty: afterDelivery && count ? count.ordered : line.qty,
    })),
  };
}

const volumeOf = (lines: FeeLine[]) =>
  sum(lines, ({ qty, volume }) => Number(qty) * Number(volume));

/** Pays a single fee document, and shows what it charges. */
export default function SinglePay() {
  const { feeCode = '', flag, callback } = useParams<Params>();
  return (
    <PaymentForm
      codes={[feeCode]}
      fromList={Number(flag) === 1}
      load={() => loadDocument(feeCode)}
      due={payment =>
        isAfterDelivery(payment) ? (
          <>
            <PayAtOnce />
            <Button onPress={() => dialler.call(settings.hotlines.service)} style={s.pa(10)}>
              <Text style={[s.fSize(13), s.color(palette.accent)]}>有异议去咨询</Text>
            </Button>
          </>
        ) : (
          <TimeLeft until={payment.expireDate} />
        )
      }
      details={({ other, lines, orders, ...payment }) => (
        <>
          <FeeCard
            lines={lines}
            counts={
              isAfterDelivery({ other })
                ? ({ rejected, signed }) => [
                    ['已拒收', rejected],
                    ['已签收', signed],
                  ]
                : undefined
            }
            volume={volumeOf(lines)}
            amount={payment.amount}
          />
          <Card title="其他信息">
            <Facts
              rows={[
                ['服务费单号：', other.serviceFeeCode, { copy: true }],
                ['单据类型：', other.documentType],
                ['单据状态：', other.status, { when: isAfterDelivery({ other }) }],
                ['单据来源：', other.documentSource],
                ['下单人：', other.creator],
                ['下单时间：', momentOf(other.createdDate)],
                ['关联订单号：', <RelatedOrders key="orders" orders={orders} />],
                [
                  '原始单据号：',
                  other.parentCode,
                  {
                    when: other.parentCode,
                    open: () =>
                      NavigationService.navigate('NoParentDetail', {
                        feeCode: other.parentCode ?? '',
                      }),
                  },
                ],
              ]}
            />
          </Card>
        </>
      )}
      facts={({ invoiceTitle }) => <Facts rows={[['开票户头', invoiceTitle]]} />}
      onPaid={() => {
        NavigationService.goBack();
        callback?.();
      }}
    />
  );
}
